import type { ServiceContext } from '../Server/ServiceContext.ts'

/**
 * Mastered cards fall due at the user's midnight, which is at another time once the clocks are changed or the user has
 * travelled: those of tomorrow would be there this evening.
 */
export const moveDueDays = ({ var: { db, now } }: ServiceContext, userId: number, minutes: number) =>
  db
    .prepare(`
      UPDATE card_progresses SET next_review_at = next_review_at + ?
      WHERE user_id = ? AND state = 'graduated' AND next_review_at > ?`)
    .run(minutes * 60, userId, now)
