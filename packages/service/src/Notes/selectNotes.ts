import type { DatabaseSync } from 'node:sqlite'
import { array, boolean, type Infer, number, optional, string, type, union } from 'superstruct'
import { readIds } from '../Database/readIds.ts'
import type { StudyDeck } from '../Learning/StudyDeck.ts'

const NoteIdSchema = union([number(), string()])

/** The notes that a request for many of them is about. */
export const NotesSelectionSchema = type({
  ids: optional(array(NoteIdSchema)),
  deck_id: number(),
  select_all: optional(boolean()),
})

/** The chosen notes that lie in the deck or in one nested in it. Ids of other notes are passed over. */
export function selectNotes(
  db: DatabaseSync,
  deck: StudyDeck,
  { ids = [], select_all: isAll = false }: Omit<Infer<typeof NotesSelectionSchema>, 'deck_id'>,
): number[] {
  return readIds(
    db,
    `
      SELECT id FROM notes
      WHERE deck_id IN (SELECT value FROM json_each(:decks))
        AND (:isAll = 1 OR id IN (SELECT value FROM json_each(:ids)))`,
    {
      decks: JSON.stringify(deck.deckIds),
      isAll: isAll ? 1 : 0,
      ids: JSON.stringify(ids.map(Number)),
    },
  )
}
