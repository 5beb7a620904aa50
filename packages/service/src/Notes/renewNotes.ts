import type { DatabaseSync } from 'node:sqlite'
import { setImmediate } from 'node:timers/promises'
import { transaction } from '../Database/transaction.ts'
import type { BackgroundWork } from '../Server/BackgroundWork.ts'
import { createNoteColumns, type NoteRow, parseContent } from './Note.ts'

const NOTES_AT_ONCE = 20

function renewSome(db: DatabaseSync) {
  const notes = db
    .prepare(`SELECT notes.* FROM outdated_notes JOIN notes ON id = note_id LIMIT ${NOTES_AT_ONCE}`)
    .all() as NoteRow[]
  for (const note of notes) {
    const { front_preview, back_preview, sort_text, search_text } = createNoteColumns(parseContent(note))
    db.prepare(`
      UPDATE notes SET front_preview = ?, back_preview = ?, sort_text = ?, search_text = ? WHERE id = ?`).run(
      front_preview,
      back_preview,
      sort_text,
      search_text,
      note.id,
    )
    db.prepare('DELETE FROM outdated_notes WHERE note_id = ?').run(note.id)
  }
  return notes.length > 0
}

/** Creates the texts for lists again when the rules for them have changed. */
export async function renewNotes(db: DatabaseSync, { runChange, checkIsStopped }: BackgroundWork) {
  let hasMore = true
  while (hasMore) {
    await setImmediate()
    hasMore = await runChange(() => !checkIsStopped() && transaction(db, () => renewSome(db)))
  }
}
