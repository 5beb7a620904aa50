import type { DatabaseSync } from 'node:sqlite'

/** In bytes of the notes. Whoever needs further cards asks for them. */
const LARGEST_ANSWER = 2_000_000

/** The first of these cards, as many as one answer has room for, and always all of the first note. */
export const limitText = (db: DatabaseSync, cardIds: readonly number[], largest = LARGEST_ANSWER): number[] =>
  db
    .prepare(`
      SELECT id FROM (
        SELECT cards.id, ids.key AS place, note_id = first_value(note_id) OVER list AS is_of_first_note,
          sum(octet_length(fields) + octet_length(attachments)) OVER list AS size
        FROM json_each(?) AS ids
          CROSS JOIN cards ON cards.id = ids.value CROSS JOIN notes ON notes.id = note_id
        WINDOW list AS (ORDER BY ids.key)
      ) WHERE size <= ? OR is_of_first_note ORDER BY place`)
    .all(JSON.stringify(cardIds), largest)
    .map(({ id }) => Number(id))
