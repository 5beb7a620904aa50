import type { DatabaseSync } from 'node:sqlite'
import type { NoteContent } from '../Cards/NoteContent.ts'
import { loadEditableDeck } from '../Learning/StudyDeck.ts'
import { notFound } from '../Server/RequestError.ts'
import { findNote } from './Note.ts'
import { checkPictures } from './pictures.ts'
import { updateNote } from './saveNote.ts'

/** Changes a note of a deck that the user may edit. */
export function editNote(
  writer: { db: DatabaseSync; userId: number; now: number },
  noteId: number,
  content: NoteContent,
) {
  const { db, userId, now } = writer
  const note = findNote(db, noteId)
  if (!note) throw notFound('card')
  checkPictures(writer, loadEditableDeck(db, userId, note.deck_id), content)
  updateNote(db, note, content, now)
}
