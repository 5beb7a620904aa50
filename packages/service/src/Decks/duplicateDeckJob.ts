import type { DatabaseSync } from 'node:sqlite'
import type { JobKind } from '../Jobs/JobKind.ts'
import { copyNotes } from '../Notes/copyNotes.ts'

export interface DuplicateDeckData {
  copyId: number
  /** Each deck of the source tree and its copy. */
  decks: [sourceId: number, copyId: number][]
  isProgressKept: boolean
  /** The last note that has been copied. */
  noteId: number
}

const NOTES_PER_STEP = 300

const listNotes = (db: DatabaseSync, deckIds: readonly number[], after: number) =>
  db
    .prepare(`
      SELECT id, deck_id FROM notes
      WHERE deck_id IN (SELECT value FROM json_each(?)) AND id > ? ORDER BY id LIMIT ?`)
    .all(JSON.stringify(deckIds), after, NOTES_PER_STEP)
    .map(({ id, deck_id }) => ({ id: Number(id), deckId: Number(deck_id) }))

export const duplicateDeckJob: JobKind<DuplicateDeckData> = {
  step(db, { userId, data, processed }) {
    const copies = new Map(data.decks)
    const notes = listNotes(db, [...copies.keys()], data.noteId)
    let count = processed
    // All notes of a deck at once: making the statements anew takes longer than running them.
    for (const [deckId, toDeckId] of copies) {
      const ids = notes.filter(note => note.deckId === deckId).map(({ id }) => id)
      if (!ids.length) continue
      count += copyNotes(db, ids, { toDeckId, keepProgressOf: data.isProgressKept ? userId : undefined })
    }
    const last = notes.at(-1)
    const hasMore = last && notes.length === NOTES_PER_STEP
    return { processed: count, data: hasMore ? { ...data, noteId: last.id } : null }
  },
  undo(db, { data }) {
    db.prepare('DELETE FROM decks WHERE id = ?').run(data.copyId)
  },
}
