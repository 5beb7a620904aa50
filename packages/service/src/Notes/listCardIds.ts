import type { DatabaseSync } from 'node:sqlite'
import { toSearchForm } from '../../../rules/src/searchForm.ts'
import { parseCardId } from '../Cards/CardRecord.ts'
import { readText, toSortText } from './noteTexts.ts'

const toIds = (rows: Record<string, unknown>[]) => rows.map(({ card_id }) => Number(card_id))

/**
 * The cards of the named notes, note by note, and cards that are named themselves: an open card asks for its own record
 * while its speech is being made.
 */
export function listCardIds(
  db: DatabaseSync,
  userId: number,
  deckIds: readonly number[],
  ids: readonly string[],
): number[] {
  const rows = db
    .prepare(`
      SELECT cards.id AS card_id
      FROM json_each(?) AS ids
        CROSS JOIN cards ON cards.id = ids.value OR cards.note_id = ids.value
        CROSS JOIN card_progresses ON card_progresses.card_id = cards.id AND card_progresses.user_id = ?
      WHERE status <> 'removed' AND deck_id IN (SELECT value FROM json_each(?))
      ORDER BY ids.key, cards.position`)
    .all(JSON.stringify([...new Set(ids.map(parseCardId))]), userId, JSON.stringify(deckIds))
  return [...new Set(toIds(rows))]
}

const MOST_DUPLICATES = 50

/** Cards whose fronts are the same except for markup, letter case and clozes. */
export function listDuplicateIds(
  db: DatabaseSync,
  userId: number,
  deckIds: readonly number[],
  front: string,
) {
  const sortText = toSortText(front)
  if (!sortText) return []
  const firstLine = `${toSearchForm(readText(front))}\n`
  const rows = db
    .prepare(`
      SELECT card_progresses.card_id
      FROM json_each(?) AS decks
        CROSS JOIN notes ON notes.deck_id = decks.value AND notes.sort_text = ?
        CROSS JOIN card_progresses ON card_progresses.note_id = notes.id AND card_progresses.user_id = ?
      WHERE status <> 'removed'
        -- The text for sorting has only the beginning of a long front, and the one for searches begins with all of it.
        AND substr(notes.search_text || char(10), 1, length(?4)) = ?4
      ORDER BY card_progresses.card_id LIMIT ?`)
    .all(JSON.stringify(deckIds), sortText, userId, firstLine, MOST_DUPLICATES)
  return toIds(rows)
}
