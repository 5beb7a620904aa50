import { createServer, type ServerResponse } from 'node:http'
import type { AddressInfo } from 'node:net'
import { json } from 'node:stream/consumers'

type Answer = (response: ServerResponse, write: (text: string) => void) => void

/** A language model that says what the test wants, as the real ones do: in pieces, and not always to the end. */
export async function startTestModel() {
  const requests: { model: string; messages: { role: string; content: string }[] }[] = []
  let answer: Answer = response => response.end()
  const server = createServer(async (request, response) => {
    requests.push((await json(request)) as (typeof requests)[number])
    const write = (text: string) => {
      const piece = { choices: [{ delta: { content: text } }] }
      response.write(`data: ${JSON.stringify(piece)}\n\n`)
    }
    response.setHeader('Content-Type', 'text/event-stream')
    answer(response, write)
  })
  await new Promise<void>(resolve => server.listen(0, resolve))
  const { port } = server.address() as AddressInfo
  // For tests whose model never falls silent: on a busy machine it may take its time.
  const patience = { first: 60_000, next: 60_000 }
  return {
    requests,
    settings: { url: `http://localhost:${port}/v1`, name: 'test', patience },
    /** Sets the following answers. */
    behave(next: Answer) {
      answer = next
    },
    /** A whole answer, cut into pieces of a few letters. */
    say(text: string) {
      answer = (response, write) => {
        for (const piece of text.match(/[\s\S]{1,7}/g) ?? []) write(piece)
        response.end('data: [DONE]\n\n')
      }
    },
    close: () =>
      new Promise<void>(resolve => {
        server.close(() => resolve())
        server.closeAllConnections()
      }),
  }
}
