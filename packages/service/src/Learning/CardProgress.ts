import type { DatabaseSync } from 'node:sqlite'
import { prepareOnce } from '../Database/prepareOnce.ts'
import type { Row } from '../Database/tables.ts'
import type { Schedule } from '../Scheduler/Scheduler.ts'
import { getTime } from '../Server/getTime.ts'

/** One user's progress with one card. */
export type ProgressRow = Row<'card_progresses'>

export const findProgress = (db: DatabaseSync, userId: number, cardId: number) =>
  prepareOnce(db, 'SELECT * FROM card_progresses WHERE card_id = ? AND user_id = ?').get(cardId, userId) as
    | ProgressRow
    | undefined

export const getSchedule = (row: ProgressRow): Schedule => ({
  state: row.state,
  step: row.step,
  intervalMinutes: row.interval_minutes,
  easePercent: row.ease_percent,
  nextReviewAt: row.next_review_at,
  reviewCount: row.review_count,
})

const UPDATE_SCHEDULE = `
  UPDATE card_progresses SET state = ?, step = ?, interval_minutes = ?, ease_percent = ?, next_review_at = ?,
    review_count = ?, last_review_at = ?
  WHERE id = ?`

export function saveSchedule(
  db: DatabaseSync,
  progressId: number,
  schedule: Schedule,
  lastReviewAt: number | null,
) {
  prepareOnce(db, UPDATE_SCHEDULE).run(
    schedule.state,
    schedule.step,
    schedule.intervalMinutes,
    schedule.easePercent,
    schedule.nextReviewAt,
    schedule.reviewCount,
    lastReviewAt,
    progressId,
  )
}

/** For the changes that take many cards back to "new" at once. */
export const SET_NEW = `
  SET state = 'new', step = 0, interval_minutes = NULL, ease_percent = NULL, next_review_at = NULL,
    review_count = 0, last_review_at = NULL`

/** When the user asks for it. The first value is the time: a device may still send answers from before. */
export const RESET = `${SET_NEW}, reset_at = ?`

/** One card back to "new". Days that were studied stay in the user's streak. */
export function resetCard(db: DatabaseSync, progress: ProgressRow) {
  db.prepare('DELETE FROM review_logs WHERE progress_id = ?').run(progress.id)
  db.prepare(`UPDATE card_progresses ${RESET} WHERE id = ?`).run(getTime(), progress.id)
}
