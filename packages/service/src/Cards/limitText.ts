import type { DatabaseSync } from 'node:sqlite'
import { MOST_TEXT_PER_NOTE } from './saveCards.ts'

/**
 * The first of these cards, as many as one answer has room for, and always all of the first note. Pages of notes that are
 * megabytes long took more memory than the service has.
 */
export const limitText = (db: DatabaseSync, cardIds: readonly number[]): number[] =>
  db
    .prepare(`
      SELECT id FROM (
        SELECT cards.id, ids.key AS place, note_id = first_value(note_id) OVER list AS is_of_first_note,
          sum(octet_length(fields) + octet_length(attachments)) OVER list AS size
        FROM json_each(?) AS ids
          CROSS JOIN cards ON cards.id = ids.value CROSS JOIN notes ON notes.id = note_id
        WINDOW list AS (ORDER BY ids.key)
      ) WHERE size <= ${MOST_TEXT_PER_NOTE} OR is_of_first_note ORDER BY place`)
    .all(JSON.stringify(cardIds))
    .map(({ id }) => Number(id))
