import type { DatabaseSync } from 'node:sqlite'
import { RequestError } from '../Server/RequestError.ts'

/**
 * Jobs need seconds for a large deck, and users go on meanwhile. These checks refuse what would lose cards then, and name
 * any deck of the tree.
 */

const OF_TREE = 'root_id = (SELECT root_id FROM decks WHERE id = :deck)'

/**
 * Called before cards or their progress leave a tree. Users often do that right after they have copied a deck, or ordered
 * it by mail: what is not in the copy or the file by then would be lost. With `userId`, only this user's copies count:
 * an owner may delete cards of a shared deck while one of its members copies it.
 */
export function checkIsNotCopied(db: DatabaseSync, deckId: number, userId: number | null = null) {
  const copy = db
    .prepare(`
      SELECT 1 FROM decks JOIN jobs ON jobs.deck_id = decks.id
        WHERE ${OF_TREE} AND status = 'running' AND deck_state = 'duplicating' AND user_id = ifnull(:user, user_id)
      UNION ALL
      SELECT 1 FROM decks JOIN exports ON user_id = owner_id AND deck_id = decks.id
        WHERE ${OF_TREE} AND status = 'running' AND email IS NOT NULL AND user_id = ifnull(:user, user_id)`)
    .get({ deck: deckId, user: userId })
  if (copy) throw new RequestError(422, 'Cards are being copied', 'Please try again in a moment.')
}

/** Called before cards are deleted: those that are being moved would go too, though the user sees them elsewhere. */
export function checkIsNotMoved(db: DatabaseSync, deckId: number) {
  const move = db
    .prepare(`
      SELECT 1 FROM jobs JOIN decks ON decks.id IN (deck_id, data ->> '$.options.deckId')
      WHERE kind = 'move_notes' AND status = 'running' AND ${OF_TREE}`)
    .get({ deck: deckId })
  if (move) throw new RequestError(422, 'Cards are being moved', 'Please try again in a moment.')
}

/** Called before a deck is copied, published or written to a file, which would hold only a part of its cards. */
export function checkIsWhole(db: DatabaseSync, deckId: number) {
  const filling = db
    .prepare(`
      SELECT 1 FROM jobs JOIN decks ON decks.id = coalesce(data ->> '$.options.deckId', data ->> '$.copyId', deck_id)
      WHERE status = 'running' AND ${OF_TREE}`)
    .get({ deck: deckId })
  if (filling) throw new RequestError(422, 'Cards are being added', 'Please try again in a moment.')
}
