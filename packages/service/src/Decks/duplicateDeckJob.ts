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
/** Bytes. Other requests are answered between two steps. */
const TEXT_PER_STEP = 1_000_000

/** The next notes, at least one as long as there are any. */
function listNotes(db: DatabaseSync, deckIds: readonly number[], after: number) {
  const notes = db
    .prepare(`
      SELECT id, deck_id, octet_length(fields) AS size FROM notes
      WHERE deck_id IN (SELECT value FROM json_each(?)) AND id > ? ORDER BY id LIMIT ?`)
    .all(JSON.stringify(deckIds), after, NOTES_PER_STEP)
  let room = TEXT_PER_STEP
  return notes
    .filter((note, index) => {
      room -= Number(note.size)
      return room >= 0 || index === 0
    })
    .map(({ id, deck_id }) => ({ id: Number(id), deckId: Number(deck_id) }))
}

export const duplicateDeckJob: JobKind<DuplicateDeckData> = {
  step(db, { userId, data, processed }) {
    const copies = new Map(data.decks)
    const notes = listNotes(db, [...copies.keys()], data.noteId)
    let count = processed
    // All notes of a deck at once: preparing the statements takes longer than running them.
    for (const [deckId, toDeckId] of copies) {
      const ids = notes.filter(note => note.deckId === deckId).map(({ id }) => id)
      if (!ids.length) continue
      count += copyNotes(db, ids, { toDeckId, keepProgressOf: data.isProgressKept ? userId : undefined })
    }
    const last = notes.at(-1)
    return { processed: count, data: last ? { ...data, noteId: last.id } : null }
  },
  undo(db, { data }) {
    db.prepare('DELETE FROM decks WHERE id = ?').run(data.copyId)
  },
}
