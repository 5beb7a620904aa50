import type { DatabaseSync } from 'node:sqlite'

/** Bytes of the notes in one answer. The app asks again for the cards that it lacks. */
const LARGEST_ANSWER = 2_000_000

/** The first of these cards: as many as one answer has room for, but at least `fewest`. */
export function limitText(
  db: DatabaseSync,
  cardIds: readonly number[],
  { largest = LARGEST_ANSWER, fewest = 1, isFirstNoteWhole = false } = {},
): number[] {
  // Summed up here: a window function of SQLite would copy the texts of all these notes to do it.
  const cards = db
    .prepare(`
      SELECT cards.id, note_id, octet_length(fields) + octet_length(attachments) AS size
      FROM json_each(?) AS ids
        CROSS JOIN cards ON cards.id = ids.value CROSS JOIN notes ON notes.id = note_id
      ORDER BY ids.key`)
    .all(JSON.stringify(cardIds))
  const [first] = cards
  let room = largest
  return cards
    .filter((card, index) => {
      room -= Number(card.size)
      return room >= 0 || index < fewest || (isFirstNoteWhole && card.note_id === first?.note_id)
    })
    .map(({ id }) => Number(id))
}
