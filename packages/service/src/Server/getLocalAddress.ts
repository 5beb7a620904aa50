import { networkInterfaces } from 'node:os'

const ALL_ADDRESSES = ['0.0.0.0', '::']
/** A service that listens on one of these can be reached as "localhost". */
const CALLED_LOCALHOST = ['127.0.0.1', '::1', ...ALL_ADDRESSES]

export const getLocalAddress = (host: string, port: number | undefined) =>
  `http://${CALLED_LOCALHOST.includes(host) ? 'localhost' : host}:${port}`

/** Where phones in the same network reach a service that listens on all addresses of its machine. */
export function listOuterAddresses(host: string, port: number): string[] {
  if (!ALL_ADDRESSES.includes(host)) return []
  const addresses = Object.values(networkInterfaces()).flatMap(list => list ?? [])
  return addresses
    .filter(({ family, internal }) => family === 'IPv4' && !internal)
    .map(({ address }) => `http://${address}:${port}`)
}
