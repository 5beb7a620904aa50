import type { DatabaseSync } from 'node:sqlite'
import { MAX_CARDS_IN_DECK } from '../../../rules/src/limits.ts'
import type { StudyDeck } from '../Learning/StudyDeck.ts'
import { RequestError } from '../Server/RequestError.ts'

const countCards = (db: DatabaseSync, userId: number, { treeIds }: Pick<StudyDeck, 'treeIds'>) =>
  Number(
    db
      .prepare(`
        SELECT ifnull(sum(count), 0) AS count FROM card_counts
        WHERE user_id = ? AND deck_id IN (SELECT value FROM json_each(?)) AND status <> 'removed'`)
      .get(userId, JSON.stringify(treeIds))?.count,
  )

/** Refuses a change when the tree would hold too many cards, including `added` ones. */
export function checkRoomForCards(
  db: DatabaseSync,
  userId: number,
  deck: Pick<StudyDeck, 'treeIds'>,
  added = 0,
) {
  if (countCards(db, userId, deck) + added <= MAX_CARDS_IN_DECK) return
  throw new RequestError(
    422,
    'Cards limit reached',
    `A deck can hold ${MAX_CARDS_IN_DECK} cards. Please create a new deck to keep adding cards.`,
  )
}
