/** A service that listens on all addresses of the machine, or on its inner one, can be reached as "localhost". */
const CALLED_LOCALHOST = ['127.0.0.1', '0.0.0.0', '::1', '::']

export const getLocalAddress = (host: string, port: number | undefined) =>
  `http://${CALLED_LOCALHOST.includes(host) ? 'localhost' : host}:${port}`
