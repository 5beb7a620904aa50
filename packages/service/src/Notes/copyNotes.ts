import type { DatabaseSync } from 'node:sqlite'
import type { NoteSource } from './Note.ts'

interface CopyOptions {
  deckId: number
  /** Unset: as the original has it. */
  source?: NoteSource
  /** Unset: as the original has it, which keeps the order of a copied deck. */
  createdAt?: number
  /** Whose progress goes along; for everybody else, and without it, the copies are new. */
  keepProgressOf?: number
}

/** Copies notes with their cards into a deck, in the given order. Answers the ids of the copies. */
export function copyNotes(db: DatabaseSync, noteIds: readonly number[], options: CopyOptions): number[] {
  const { deckId, source = null, createdAt = null, keepProgressOf } = options
  const copyNote = db.prepare(`
    INSERT INTO notes (deck_id, template_id, fields, attachments, is_reversed, source, front_preview, back_preview,
      sort_text, search_text, created_at, updated_at)
    SELECT ?, template_id, fields, attachments, is_reversed, ifnull(?, source), front_preview, back_preview,
      sort_text, search_text, ifnull(?, created_at), ifnull(?, updated_at)
    FROM notes WHERE id = ?`)
  const copyCards = db.prepare(`
    INSERT INTO cards (note_id, key, position, created_at)
    SELECT ?, key, position, ifnull(?, created_at) FROM cards WHERE note_id = ? ORDER BY position`)
  const copyProgress = db.prepare(`
    UPDATE card_progresses SET (status, state, step, interval_minutes, ease_percent, next_review_at, review_count,
      last_review_at) = (
        SELECT status, state, step, interval_minutes, ease_percent, next_review_at, review_count, last_review_at
        FROM card_progresses AS original JOIN cards AS original_card ON original_card.id = original.card_id
        WHERE original.note_id = :from AND original.user_id = :user
          AND original_card.key = (SELECT key FROM cards WHERE cards.id = card_progresses.card_id)
      )
    WHERE note_id = :to AND user_id = :user`)

  return noteIds.flatMap(from => {
    const { changes, lastInsertRowid } = copyNote.run(deckId, source, createdAt, createdAt, from)
    if (!changes) return []
    const to = Number(lastInsertRowid)
    copyCards.run(to, createdAt, from)
    if (keepProgressOf !== undefined) copyProgress.run({ from, to, user: keepProgressOf })
    return to
  })
}
