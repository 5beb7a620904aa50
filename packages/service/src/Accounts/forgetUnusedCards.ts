import { prepareOnce } from '../Database/prepareOnce.ts'
import { getUser } from '../Server/getUser.ts'
import type { ServiceContext } from '../Server/ServiceContext.ts'
import { countCreatedCards } from './users.ts'

/** No topic or text gives more. To read all notes of a large deck would hold up everybody else for seconds. */
const MOST_NOTES = 1000

/**
 * Called before notes are deleted. Generated cards without a grade no longer count as created: users throw them away to
 * try another topic.
 */
export function forgetUnusedCards(c: ServiceContext, column: 'id' | 'deck_id', ids: readonly number[]) {
  const { db } = c.var
  const userId = getUser(c).id
  const unused = prepareOnce(
    db,
    `SELECT deck_id, notes.created_at, count(*) AS count
     FROM notes CROSS JOIN decks ON decks.id = deck_id CROSS JOIN cards ON cards.note_id = notes.id
     WHERE notes.id IN (SELECT id FROM notes WHERE ${column} IN (SELECT value FROM json_each(:ids)) LIMIT ${MOST_NOTES})
       AND notes.source = 'ai_generated'
       -- Copies never counted: in a copied deck, the notes are older than their deck.
       AND notes.created_at >= decks.created_at AND owner_id = :userId
       AND NOT EXISTS (
         SELECT 1 FROM card_progresses AS progress WHERE progress.note_id = notes.id AND review_count > 0)
     GROUP BY deck_id, notes.created_at`,
  ).all({ ids: JSON.stringify(ids), userId })
  for (const { deck_id, created_at, count } of unused) {
    const cards = { userId, deckId: Number(deck_id), count: -Number(count) }
    countCreatedCards(db, cards, Number(created_at))
  }
  if (unused.length) c.set('isUserChanged', true)
}
