import type { Row } from '../Database/tables.ts'
import { RequestError } from '../Server/RequestError.ts'
import type { Session } from './answerCard.ts'
import { saveSchedule } from './CardProgress.ts'
import { countForUser } from './countForUser.ts'
import type { Student } from './Student.ts'

type LogRow = Row<'review_logs'> & Row<'card_progresses', 'card_id'> & { is_latest: number }

/** Takes back the session's latest answer and returns the id of its card, which is then as it was before. */
export function undoAnswer({ db, userId }: Student, session: Session): number {
  const log = db
    .prepare(`
      SELECT review_logs.*, card_progresses.card_id,
        NOT EXISTS (
          SELECT 1 FROM review_logs AS later WHERE later.progress_id = review_logs.progress_id AND later.id > review_logs.id
        ) AS is_latest
      FROM review_logs JOIN card_progresses ON card_progresses.id = review_logs.progress_id
      WHERE review_logs.user_id = ? AND session_deck_id = ? AND session_started_at = ?
      ORDER BY answered_at DESC, review_logs.id DESC LIMIT 1`)
    .get(userId, session.deckId, session.startedAt) as LogRow | undefined
  if (!log) throw new RequestError(422, 'There is no answer to undo')
  if (!log.is_latest) {
    throw new RequestError(
      422,
      'This answer can no longer be undone',
      'The card was studied again elsewhere.',
    )
  }

  const { lastReviewAt, ...schedule } = JSON.parse(log.schedule_before)
  saveSchedule(db, log.progress_id, schedule, lastReviewAt)
  if (log.is_first_today) countForUser(db, userId, log.day, -1)
  db.prepare('DELETE FROM review_logs WHERE id = ?').run(log.id)
  return log.card_id
}

export const checkCanUndo = ({ db, userId }: Student, session: Session) =>
  db
    .prepare(
      'SELECT 1 FROM review_logs WHERE user_id = ? AND session_deck_id = ? AND session_started_at = ? LIMIT 1',
    )
    .get(userId, session.deckId, session.startedAt) !== undefined
