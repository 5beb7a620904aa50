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

/** Cards that running jobs have yet to bring. Two imports at once would otherwise both count on the same room. */
const countComingCards = (db: DatabaseSync, { treeIds }: Pick<StudyDeck, 'treeIds'>) =>
  Number(
    db
      .prepare(`
        SELECT ifnull(sum(max(total - processed, 0)), 0) AS count FROM jobs
        WHERE status = 'running' AND kind IN ('import_notes', 'duplicate_notes')
          AND data ->> '$.options.deckId' IN (SELECT value FROM json_each(?))`)
      .get(JSON.stringify(treeIds))?.count,
  )

/** Refuses a change when the tree would hold too many cards, including `added` ones. */
export function checkRoomForCards(
  db: DatabaseSync,
  userId: number,
  deck: Pick<StudyDeck, 'treeIds'>,
  added = 0,
) {
  if (countCards(db, userId, deck) + countComingCards(db, deck) + added <= MAX_CARDS_IN_DECK) return
  throw new RequestError(
    422,
    'Cards limit reached',
    `A deck can hold ${MAX_CARDS_IN_DECK} cards. Please create a new deck to keep adding cards.`,
  )
}
