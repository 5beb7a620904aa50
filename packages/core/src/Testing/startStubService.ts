import { createServer, type IncomingHttpHeaders, type ServerResponse } from 'node:http'
import type { AddressInfo } from 'node:net'

export type StubRequest = {
  method: string
  /** Relative to the base address, with the query. */
  path: string
  headers: IncomingHttpHeaders
  body: string
}

type StubAnswer = {
  status?: number
  headers?: Record<string, string>
  /** Sent as JSON unless it is a text. */
  body?: unknown
}

/** "break" drops the connection. */
export type StubReply = StubAnswer | 'break'

function answer(response: ServerResponse, reply: StubReply) {
  if (reply === 'break') {
    response.destroy()
    return
  }
  const { status = 200, headers, body } = reply
  response.writeHead(status, headers)
  response.end(typeof body === 'string' || body === undefined ? body : JSON.stringify(body))
}

/** A real HTTP service whose answers the test chooses, for cases that the true service cannot produce on demand. */
export async function startStubService(getReply: (request: StubRequest) => StubReply | Promise<StubReply>) {
  const requests: StubRequest[] = []
  const server = createServer((incoming, response) => {
    const chunks: Buffer[] = []
    incoming.on('data', (chunk: Buffer) => chunks.push(chunk))
    incoming.on('end', async () => {
      const request: StubRequest = {
        method: incoming.method ?? '',
        path: (incoming.url ?? '').replace(/^\/api\//, ''),
        headers: incoming.headers,
        body: Buffer.concat(chunks).toString(),
      }
      requests.push(request)
      answer(response, await getReply(request))
    })
  })
  await new Promise<void>(resolve => server.listen(0, '127.0.0.1', resolve))
  const { port } = server.address() as AddressInfo

  return {
    url: `http://127.0.0.1:${port}/api`,
    requests,
    stop: () =>
      new Promise<void>(resolve => {
        server.close(() => resolve())
        server.closeAllConnections()
      }),
  }
}
