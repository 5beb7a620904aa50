import { flattenShelf, loadShelf } from '../Decks/Shelf.ts'
import type { ServiceContext } from '../Server/ServiceContext.ts'

/**
 * Mastered cards fall due at the user's midnight, which is at another time once the clocks are changed or the user has
 * travelled: those of tomorrow would be there this evening. The app has counted its decks for the day of before.
 */
export function moveDueDays(c: ServiceContext, userId: number, minutes: number) {
  const { db, now } = c.var
  db.prepare(`
    UPDATE card_progresses SET next_review_at = next_review_at + ?
    WHERE user_id = ? AND state = 'graduated' AND next_review_at > ?`).run(minutes * 60, userId, now)
  const deckIds = flattenShelf(loadShelf(db, userId)).map(({ id }) => id)
  c.header('refetch_deck_ids', deckIds.join(','))
}
