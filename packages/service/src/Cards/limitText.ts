import type { DatabaseSync } from 'node:sqlite'

/** In bytes of the notes. The app asks for further cards. */
const LARGEST_ANSWER = 2_000_000

/** The first of these cards, as many as one answer has room for, and at least one. */
export const limitText = (
  db: DatabaseSync,
  cardIds: readonly number[],
  { largest = LARGEST_ANSWER, isFirstNoteWhole = false } = {},
): number[] =>
  db
    .prepare(`
      SELECT id FROM (
        SELECT cards.id, ids.key AS place, note_id = first_value(note_id) OVER list AS is_of_first_note,
          sum(octet_length(fields) + octet_length(attachments)) OVER list AS size, row_number() OVER list AS number
        FROM json_each(:ids) AS ids
          CROSS JOIN cards ON cards.id = ids.value CROSS JOIN notes ON notes.id = note_id
        WINDOW list AS (ORDER BY ids.key)
      ) WHERE size <= :largest OR number = 1 OR (:isWhole AND is_of_first_note) ORDER BY place`)
    .all({ ids: JSON.stringify(cardIds), largest, isWhole: isFirstNoteWhole ? 1 : 0 })
    .map(({ id }) => Number(id))
