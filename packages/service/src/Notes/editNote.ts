import type { DatabaseSync } from 'node:sqlite'
import type { NoteContent } from '../Cards/NoteContent.ts'
import { loadEditableDeck } from '../Learning/StudyDeck.ts'
import { notFound } from '../Server/RequestError.ts'
import { findNote, parseContent } from './Note.ts'
import { checkPictures } from './pictures.ts'
import { updateNote } from './saveNote.ts'

/** Changes a note of a deck that the user may edit. */
export function editNote(
  { db, userId, now }: { db: DatabaseSync; userId: number; now: number },
  noteId: number,
  content: NoteContent,
) {
  const note = findNote(db, noteId)
  if (!note) throw notFound('card')
  loadEditableDeck(db, userId, note.deck_id)
  checkPictures(db, userId, content, parseContent(note))
  updateNote(db, note, content, now)
}
