import type { Row } from '../Database/tables.ts'
import { formatInterval } from '../Scheduler/formatInterval.ts'
import { notFound } from '../Server/RequestError.ts'
import { readId, readNumber, readOptionalNumber } from '../Server/readQuery.ts'
import type { ServiceApp } from '../Server/ServiceContext.ts'
import { type ProgressRow, resetCard } from './CardProgress.ts'
import { getStudent, type Student } from './Student.ts'

const PAGE = 25
const LARGEST_PAGE = 200

function findOwnProgress({ db, userId }: Student, id: number): ProgressRow {
  const progress = db.prepare('SELECT * FROM card_progresses WHERE id = ? AND user_id = ?').get(id, userId) as
    | ProgressRow
    | undefined
  if (!progress) throw notFound('card')
  return progress
}

type MetadataRow = ProgressRow &
  Row<'cards', 'created_at'> & { average_ms: number | null; answers_count: number }

export function registerCardProgressRoutes(api: ServiceApp) {
  /** In the order of `notes/cards`: the app pairs the two lists by position. */
  api.get('/card_progresses/metadata', c => {
    const { db, userId } = getStudent(c)
    const rows = db
      .prepare(`
        SELECT card_progresses.*, cards.created_at,
          (SELECT avg(duration_ms) FROM review_logs WHERE progress_id = card_progresses.id) AS average_ms,
          (SELECT count(*) FROM review_logs WHERE progress_id = card_progresses.id) AS answers_count
        FROM card_progresses JOIN cards ON cards.id = card_progresses.card_id
        WHERE card_progresses.note_id = ? AND user_id = ? AND status <> 'removed'
        ORDER BY cards.position`)
      .all(readNumber(c, 'note_id'), userId) as MetadataRow[]
    return c.json(
      rows.map(row => ({
        id: row.id,
        deckId: row.deck_id,
        createdAt: row.created_at,
        nextReviewAt: row.next_review_at,
        learningState: row.state,
        interval: row.interval_minutes,
        // An answer that came late from a phone is listed, but did not change the schedule with its count.
        reviewCount: Math.max(row.review_count, row.answers_count),
        easeFactor: row.ease_percent,
        avgReviewTime: row.average_ms && Math.round(row.average_ms),
      })),
    )
  })

  api.get('/review_logs', c => {
    const student = getStudent(c)
    const progress = findOwnProgress(student, readNumber(c, 'card_progress_id'))
    const limit = Math.min(readOptionalNumber(c, 'limit') ?? PAGE, LARGEST_PAGE)
    const logs = student.db
      .prepare(`
        SELECT answer, answered_at, interval_minutes, duration_ms FROM review_logs WHERE progress_id = ?
        ORDER BY answered_at DESC, id DESC LIMIT ? OFFSET ?`)
      .all(progress.id, limit, readOptionalNumber(c, 'offset') ?? 0)
    return c.json(
      logs.map(log => ({
        answer: log.answer,
        time: log.answered_at,
        interval:
          log.interval_minutes === null
            ? null
            : formatInterval(Number(log.interval_minutes), student.language),
        reviewDurationMs: log.duration_ms,
      })),
    )
  })

  api.post('/card_progresses/:id/reset', c => {
    const student = getStudent(c)
    resetCard(student.db, findOwnProgress(student, readId(c)))
    return c.json({})
  })
}
