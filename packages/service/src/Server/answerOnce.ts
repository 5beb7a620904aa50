import { createHash } from 'node:crypto'
import type { MiddlewareHandler } from 'hono'
import type { StatusCode } from 'hono/utils/http-status'
import { getTime } from './getTime.ts'
import { RequestError } from './RequestError.ts'
import type { ServiceContext, ServiceEnvironment } from './ServiceContext.ts'
import { takeTurn } from './takeTurn.ts'

/**
 * The app repeats a request at once or after its time limit of two minutes, at most twice. After that, the user who
 * wrote a card decides when to try again, perhaps only after a journey without a connection.
 */
const MEMORY_SECONDS = 24 * 60 * 60

/**
 * A request that changes something takes a turn. One that comes a second time because its answer was lost gets the first
 * answer again: a repetition differs from a new wish by its `CURRENT-TIME`. A PUT may as well be done twice.
 */
export const answerOnce: MiddlewareHandler<ServiceEnvironment> = async (c, next) => {
  if (['GET', 'HEAD', 'OPTIONS'].includes(c.req.method)) return next()

  const key = await readKey(c)
  await takeTurn(c, async () => {
    const answer = findAnswer(c, key)
    if (answer) {
      c.set('isUserChanged', answer.is_user_changed === 1)
      const status = Number(answer.status) as StatusCode
      c.res = c.newResponse(answer.body ? String(answer.body) : null, status, JSON_HEADERS)
      if (answer.refetch_deck_ids) c.header('refetch_deck_ids', String(answer.refetch_deck_ids))
      if (answer.awaited_job_id) c.set('awaitedJobId', Number(answer.awaited_job_id))
      return
    }
    await next()
    if (key && c.res.ok) await keepAnswer(c, key)
  })
  if (c.var.awaitedJobId !== undefined) await c.var.jobs.waitFor(c.var.awaitedJobId)
}

const findAnswer = ({ var: { db } }: ServiceContext, key: string | undefined) =>
  key === undefined ? undefined : db.prepare('SELECT * FROM answered_requests WHERE key = ?').get(key)

/** True for a repeated request that has been answered before, so that nothing is prepared for it again. */
export const checkIsAnswered = async (c: ServiceContext) => findAnswer(c, await readKey(c)) !== undefined

const JSON_HEADERS = { 'Content-Type': 'application/json' }

/**
 * Two undos in one second take back two answers; the app never repeats one by itself. The others only set a state:
 * twice does no harm, while freeze, unfreeze, freeze within a second must not end unfrozen.
 */
const DONE_EACH_TIME = /\/(learning\/undo|notes\/bulk_(un)?freeze|reorder|decks\/move_deck|archive|restore)$/

/** Answers with secrets are not stored. Signing in twice does no harm. */
const HOLDS_TOKEN = /^\/api\/(authentication|auth|tokens|users)\b/

/** A key that is the same for a repeated request. Undefined for requests that can be done again. */
async function readKey({ req, var: { deviceId, userId } }: ServiceContext) {
  // Handlers read JSON as text too. Converting megabytes between the two would hold up all other requests.
  const isJson = req.header('Content-Type')?.startsWith('application/json')
  const body = await (isJson ? req.text() : req.arrayBuffer().then(Buffer.from)).catch(error => {
    if (error instanceof RequestError) throw error
    throw new RequestError(400, 'The request did not arrive whole')
  })
  const time = req.header('CURRENT-TIME')
  const isRepeatable = req.method === 'POST' || req.method === 'DELETE'
  if (!isRepeatable || time === undefined || DONE_EACH_TIME.test(req.path) || HOLDS_TOKEN.test(req.path))
    return
  const parts = JSON.stringify([req.url, time, deviceId, userId])
  return createHash('sha256').update(parts).update(body).digest('base64')
}

async function keepAnswer({ res, var: { db, isUserChanged, awaitedJobId } }: ServiceContext, key: string) {
  const answeredAt = getTime()
  // Few at a time: the first request after a weekend would wait until all answers of Friday are deleted.
  db.prepare(`
    DELETE FROM answered_requests
    WHERE key IN (SELECT key FROM answered_requests WHERE answered_at < ? LIMIT 20)`).run(
    answeredAt - MEMORY_SECONDS,
  )
  db.prepare('INSERT INTO answered_requests VALUES (?, ?, ?, ?, ?, ?, ?)').run(
    key,
    answeredAt,
    res.status,
    await res.clone().text(),
    isUserChanged ? 1 : 0,
    res.headers.get('refetch_deck_ids'),
    awaitedJobId ?? null,
  )
}
