import type { DatabaseSync } from 'node:sqlite'
import { SET_NEW } from '../Learning/CardProgress.ts'

/** Everything in these decks is new again for this user. Frozen cards stay frozen. */
export function resetProgress(db: DatabaseSync, userId: number, deckIds: readonly number[]) {
  const ids = JSON.stringify(deckIds)
  const where = 'WHERE user_id = ? AND deck_id IN (SELECT value FROM json_each(?))'
  db.prepare(`UPDATE card_progresses ${SET_NEW} ${where}`).run(userId, ids)
  // Found by card: a search by user would read all answers that the user has ever given.
  db.prepare(`DELETE FROM review_logs WHERE progress_id IN (SELECT id FROM card_progresses ${where})`).run(
    userId,
    ids,
  )
  db.prepare(`DELETE FROM returned_cards ${where}`).run(userId, ids)
}
