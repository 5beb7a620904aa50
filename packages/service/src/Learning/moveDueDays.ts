import { flattenShelf, loadShelf } from '../Decks/Shelf.ts'
import { createHiddenJob, startHiddenJob } from '../Jobs/hiddenJobs.ts'
import type { ServiceContext } from '../Server/ServiceContext.ts'

interface Move {
  minutes: number
  /** Decks whose cards have not moved yet. */
  deckIds: number[]
}

/**
 * Mastered cards fall due at the user's midnight, which is at another time once the clocks are changed or the user has
 * travelled: those of tomorrow would be there this evening. The app has counted its decks for the day of before.
 */
export function moveDueDays(c: ServiceContext, userId: number, minutes: number) {
  const { db, now } = c.var
  const decks = db
    .prepare(
      `SELECT DISTINCT deck_id FROM card_counts WHERE user_id = ? AND state = 'graduated' AND due_at > ?`,
    )
    .all(userId, now)
  const move: Move = { minutes, deckIds: decks.map(({ deck_id }) => Number(deck_id)) }
  if (decks.length) c.set('awaitedDeckId', startHiddenJob(c, 'move_due_days', move))
  const deckIds = flattenShelf(loadShelf(db, userId)).map(({ id }) => id)
  c.header('refetch_deck_ids', deckIds.join(','))
}

/** Others are answered between two steps: after years of study, there are tens of thousands of cards. */
const STEP_MS = 15

/** What is answered meanwhile falls due at the new midnight already. */
export const moveDueDaysJob = createHiddenJob<Move>((db, { userId, now, data: { minutes, deckIds } }) => {
  const move = db.prepare(`
    UPDATE card_progresses SET next_review_at = next_review_at + :seconds
    WHERE user_id = :user AND deck_id = :deck AND state = 'graduated' AND next_review_at > :now
      AND ifnull(last_review_at, 0) <= :now`)
  const end = performance.now() + STEP_MS
  const left = [...deckIds]
  while (left.length && performance.now() < end) {
    move.run({ seconds: minutes * 60, user: userId, deck: left.pop() ?? null, now })
  }
  return left.length ? { minutes, deckIds: left } : null
})
