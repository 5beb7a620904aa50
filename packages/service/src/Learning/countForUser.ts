import type { DatabaseSync } from 'node:sqlite'
import { prepareOnce } from '../Database/prepareOnce.ts'

/** Adds cards to a studied day, or takes one out again, for the user's streak and total. */
export function countForUser(db: DatabaseSync, userId: number, day: string, change: number) {
  prepareOnce(
    db,
    `
    INSERT INTO user_days (user_id, day, studied_cards) VALUES (?, ?, max(?, 0))
      ON CONFLICT DO UPDATE SET studied_cards = max(0, studied_cards + ?)`,
  ).run(userId, day, change, change)
  prepareOnce(db, 'UPDATE users SET cards_studied = max(0, cards_studied + ?) WHERE id = ?').run(
    change,
    userId,
  )
}
