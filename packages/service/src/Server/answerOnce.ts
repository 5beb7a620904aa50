import { createHash } from 'node:crypto'
import type { MiddlewareHandler } from 'hono'
import type { StatusCode } from 'hono/utils/http-status'
import type { ChangeQueue } from './ChangeQueue.ts'
import { getTime } from './getTime.ts'
import { RequestError } from './RequestError.ts'
import type { ServiceEnvironment } from './ServiceContext.ts'

/** The app repeats a request at once or after its time limit of two minutes, at most twice. */
const MEMORY_SECONDS = 15 * 60

/**
 * One request, one transaction. A request that changes something is done whole or not at all, also when the
 * process is killed in the middle, and one that comes a second time because its answer was lost gets the first answer
 * again: a repetition differs from a new wish by its `CURRENT-TIME`. A PUT may as well be done twice.
 *
 * Changes run one after the other. Handlers must not wait for anything slow once they have begun.
 */
export function answerOnce(runChange: ChangeQueue): MiddlewareHandler<ServiceEnvironment> {
  return async (c, next) => {
    const { method } = c.req
    if (method === 'GET' || method === 'HEAD' || method === 'OPTIONS') return next()

    const body = await c.req.arrayBuffer().catch(error => {
      if (error instanceof RequestError) throw error
      throw new RequestError(400, 'The request did not arrive whole')
    })
    return runChange(async () => {
      const { db } = c.var
      const time = c.req.header('CURRENT-TIME')
      const isKept = (method === 'POST' || method === 'DELETE') && !DONE_EACH_TIME.test(c.req.path)
      const isRepeatable = isKept && time !== undefined
      try {
        db.exec('BEGIN IMMEDIATE')
        const key = isRepeatable ? createKey([c.req.url, time, c.var.deviceId, c.var.userId], body) : ''
        const known = isRepeatable
          ? db.prepare('SELECT * FROM answered_requests WHERE key = ?').get(key)
          : undefined
        if (known) {
          c.set('isUserChanged', known.is_user_changed === 1)
          const status = Number(known.status) as StatusCode
          return c.newResponse(known.body ? String(known.body) : null, status, JSON_HEADERS)
        }
        await next()
        if (!c.res.ok) return
        if (isRepeatable && !HOLDS_TOKEN.test(c.req.path)) {
          const answeredAt = getTime()
          db.prepare('DELETE FROM answered_requests WHERE answered_at < ?').run(answeredAt - MEMORY_SECONDS)
          db.prepare('INSERT INTO answered_requests VALUES (?, ?, ?, ?, ?)').run(
            key,
            answeredAt,
            c.res.status,
            await c.res.clone().text(),
            c.var.isUserChanged ? 1 : 0,
          )
        }
        db.exec('COMMIT')
      } finally {
        if (db.isTransaction) db.exec('ROLLBACK')
      }
    })
  }
}

/**
 * Two undos in one second take back two answers; the app never repeats one by itself. The others only set a state:
 * twice does no harm, while freeze, unfreeze, freeze within a second must not end unfrozen.
 */
const DONE_EACH_TIME = /\/(learning\/undo|notes\/bulk_(un)?freeze|reorder|decks\/move_deck|archive|restore)$/

const JSON_HEADERS = { 'Content-Type': 'application/json' }

/** Their answers are secrets and are not kept. Signing in twice does no harm. */
const HOLDS_TOKEN = /^\/api\/(authentication|auth|tokens|users)\b/

function createKey(parts: (string | number | undefined)[], body: ArrayBuffer) {
  return createHash('sha256').update(JSON.stringify(parts)).update(new Uint8Array(body)).digest('base64')
}
