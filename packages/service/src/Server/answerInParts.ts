import { Readable } from 'node:stream'
import { setImmediate } from 'node:timers/promises'
import type { ServiceContext } from './ServiceContext.ts'

/** A list of megabytes. Each part is made when its turn comes, and others are answered in between. */
export function answerInParts(c: ServiceContext, parts: Iterable<readonly unknown[]>) {
  async function* write() {
    let separator = '['
    for (const part of parts) {
      for (const record of part) {
        yield separator + JSON.stringify(record)
        separator = ','
      }
      await setImmediate()
    }
    yield separator === '[' ? '[]' : ']'
  }
  const body = Readable.toWeb(Readable.from(write(), { objectMode: false })) as ReadableStream
  return c.body(body, 200, { 'Content-Type': 'application/json' })
}
