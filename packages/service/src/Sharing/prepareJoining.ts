import { prepareOnce } from '../Database/prepareOnce.ts'
import { readIds } from '../Database/readIds.ts'
import { getUser } from '../Server/getUser.ts'
import type { ServiceApp } from '../Server/ServiceContext.ts'
import { readJoinedDeck } from './sharedDeckRoutes.ts'

const NOTES_AT_ONCE = 200

/**
 * A new member of a deck gets a progress for each of its cards. They are made in short steps before the request's turn,
 * since a whole class may open the link at once. If the request fails, they do no harm without the deck on the shelf.
 */
export function registerJoinPreparation(api: ServiceApp) {
  api.post('/deck_collaborators', async (c, next) => {
    const { db, runChange, jobs } = c.var
    const userId = getUser(c).id
    const { id } = await readJoinedDeck(c)
    const query = 'SELECT notes.id FROM decks JOIN notes ON notes.deck_id = decks.id WHERE root_id = :id'
    const noteIds = readIds(db, query, { id })
    const sql = `
      INSERT INTO card_progresses (user_id, card_id, note_id, deck_id)
        SELECT ?, cards.id, notes.id, notes.deck_id
        FROM json_each(?) AS ids
          CROSS JOIN notes ON notes.id = ids.value CROSS JOIN cards ON cards.note_id = notes.id
        WHERE true ON CONFLICT DO NOTHING`
    await jobs.takeSteps(userId, async () => {
      const ids = JSON.stringify(noteIds.splice(0, NOTES_AT_ONCE))
      await runChange(db => prepareOnce(db, sql).run(userId, ids))
      return noteIds.length > 0
    })
    await next()
  })
}
