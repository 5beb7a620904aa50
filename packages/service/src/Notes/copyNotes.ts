import type { DatabaseSync } from 'node:sqlite'
import { prepareOnce } from '../Database/prepareOnce.ts'
import { CONTENT_COLUMNS } from './Note.ts'

interface CopyOptions {
  toDeckId: number
  /** Cards that this user has deleted while studying do not come back with the copies. */
  userId: number
  /** Copies the user's progress, too. Otherwise the copies are new to all users. */
  isProgressKept?: boolean
  /** For duplicates within the user's decks. Unset: the copies keep the originals' source and time of creation. */
  asDuplicates?: { now: number }
}

const COPY_NOTE = `
  INSERT INTO notes (deck_id, template_id, source, created_at, updated_at, ${CONTENT_COLUMNS})
  SELECT :deck, template_id, ifnull(:source, source), ifnull(:now, created_at), ifnull(:now, updated_at),
    ${CONTENT_COLUMNS}
  FROM notes WHERE id = :note AND EXISTS (SELECT 1 FROM decks WHERE id = :deck)`

const COPY_CARDS = `
  INSERT INTO cards (note_id, key, position, created_at)
  SELECT :copy, key, position, ifnull(:now, created_at) FROM cards WHERE note_id = :note ORDER BY id`

const COPY_PROGRESS = `
  UPDATE card_progresses AS copy
  SET status = old.status, state = old.state, step = old.step, interval_minutes = old.interval_minutes,
    ease_percent = old.ease_percent, next_review_at = old.next_review_at, review_count = old.review_count,
    last_review_at = old.last_review_at
  FROM cards JOIN cards AS old_card ON old_card.key = cards.key AND old_card.note_id = :note
    JOIN card_progresses AS old ON old.card_id = old_card.id AND old.user_id = :user
  WHERE copy.note_id = :copy AND copy.user_id = :user AND cards.id = copy.card_id
    AND (:isProgressKept OR old.status = 'removed')`

/** Few notes have such cards, and counting them takes far less time than the statement above. */
const COUNT_REMOVED = `
  SELECT count(*) AS cards, count(*) FILTER (WHERE status = 'removed') AS removed
  FROM card_progresses WHERE note_id = :note AND user_id = :user`

/**
 * Copies notes with their cards. None are copied into a deck that the user has deleted while a job was filling it.
 * Returns the number of cards.
 */
export function copyNotes(db: DatabaseSync, noteIds: readonly number[], options: CopyOptions): number {
  const { toDeckId, userId, isProgressKept = false, asDuplicates } = options
  const now = asDuplicates?.now ?? null
  const place = { deck: toDeckId, source: asDuplicates ? 'duplicated' : null, now }
  let count = 0
  for (const note of noteIds) {
    const { cards, removed } = prepareOnce(db, COUNT_REMOVED).get({ note, user: userId }) ?? {}
    // The copy of a note without cards for the user would be visible only to those with whom they share the deck.
    if (removed && removed === cards) continue
    const { lastInsertRowid: copy, changes } = prepareOnce(db, COPY_NOTE).run({ ...place, note })
    if (!changes) continue
    count += Number(prepareOnce(db, COPY_CARDS).run({ copy, now, note }).changes)
    if (isProgressKept || removed) {
      prepareOnce(db, COPY_PROGRESS).run({ note, copy, user: userId, isProgressKept: Number(isProgressKept) })
    }
  }
  return count
}
