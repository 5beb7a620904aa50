import type { CardAnswerButtonType } from '@core/Models/CardAnswerButton'
import type { SQLDatabase, SQLQueries } from '@core/Platform/SQLite/types'
import { generateUUID } from '@core/Platform/UUID'
import { markCardAsLearned, markCardAsNew } from './cards'

/** A grade given offline, kept until the service has it. */
export type ReviewLog = {
  id: string
  cardId: string
  deckId: number
  answer: CardAnswerButtonType
  /** In milliseconds since the epoch. */
  created_at: number
  review_duration_ms: number
}

const INSERT_REVIEW_LOG = `
  INSERT OR IGNORE INTO review_log (id, cardId, deckId, answer, created_at, review_duration_ms)
  VALUES (?, ?, ?, ?, ?, ?)`

export const createReviewLog = (
  database: SQLDatabase,
  review: { deckId: number; cardId: string; answer: CardAnswerButtonType; reviewDurationMs: number },
) =>
  database.transaction(async connection => {
    await connection.query(
      INSERT_REVIEW_LOG,
      generateUUID(),
      review.cardId,
      review.deckId,
      review.answer,
      Date.now(),
      review.reviewDurationMs,
    )
    await markCardAsLearned(connection, review.cardId)
  })

/** In their original order. With `before`, only those before a time in milliseconds. */
export const getReviewLogs = ({ query }: SQLQueries, before = Number.MAX_SAFE_INTEGER) =>
  query<ReviewLog>('SELECT * FROM review_log WHERE created_at < ? ORDER BY created_at, rowid', before)

/** Whether the card has an unsent grade. */
export const checkHasReviewLog = async ({ query }: SQLQueries, cardId: string) =>
  (await query('SELECT 1 FROM review_log WHERE cardId = ? LIMIT 1', cardId)).length > 0

export const deleteReviewLogs = ({ query }: SQLQueries, logs: readonly ReviewLog[]) =>
  query(
    'DELETE FROM review_log WHERE id IN (SELECT value FROM json_each(?))',
    JSON.stringify(logs.map(({ id }) => id)),
  )

export async function moveReviewLogs(from: SQLDatabase, to: SQLDatabase) {
  const logs = await getReviewLogs(from)
  await to.transaction(async ({ query }) => {
    for (const { id, cardId, deckId, answer, created_at, review_duration_ms } of logs) {
      await query(INSERT_REVIEW_LOG, id, cardId, deckId, answer, created_at, review_duration_ms)
    }
  })
  await deleteReviewLogs(from, logs)
}

/** Deletes the deck's latest grade, whatever its time: the clock may have been set back since. Returns the card's id. */
export const deleteLastReviewLog = (database: SQLDatabase, deckId: number) =>
  database.transaction(async connection => {
    const [log] = await connection.query<ReviewLog>(
      'SELECT * FROM review_log WHERE deckId = ? ORDER BY rowid DESC LIMIT 1',
      deckId,
    )
    if (!log) return undefined
    await markCardAsNew(connection, log.cardId)
    await deleteReviewLogs(connection, [log])
    return log.cardId
  })
