import { Readable } from 'node:stream'
import { setImmediate } from 'node:timers/promises'
import type { ServiceContext } from './ServiceContext.ts'

/**
 * A list of megabytes. Each part is made when its turn comes, and others are answered in between. `around` is the record
 * whose last field the list is, cut open there.
 */
export function answerInParts(
  c: ServiceContext,
  parts: Iterable<readonly unknown[]>,
  around = { start: '', end: '' },
) {
  async function* write() {
    yield `${around.start}[`
    let separator = ''
    for (const part of parts) {
      if (part.length) {
        yield separator + part.map(record => JSON.stringify(record)).join(',')
        separator = ','
      }
      await setImmediate()
    }
    yield `]${around.end}`
  }
  const body = Readable.toWeb(Readable.from(write(), { objectMode: false })) as ReadableStream
  return c.body(body, 200, { 'Content-Type': 'application/json' })
}
