import type { DatabaseSync } from 'node:sqlite'
import type { NoteContent } from '../Cards/NoteContent.ts'
import { createCards, updateCards } from '../Cards/saveCards.ts'
import { prepareOnce } from '../Database/prepareOnce.ts'
import { createNoteColumns, type NoteRow, type NoteSource, parseContent } from './Note.ts'

export interface NewNote {
  deckId: number
  templateId: string
  content: NoteContent
  source: NoteSource
}

const INSERT_NOTE = `
  INSERT INTO notes (deck_id, template_id, source, created_at, updated_at,
    fields, attachments, is_reversed, front_preview, back_preview, sort_text, search_text)
  VALUES (:deckId, :templateId, :source, :now, :now,
    :fields, :attachments, :is_reversed, :front_preview, :back_preview, :sort_text, :search_text)`

/** Answers the ids of the note and the number of its cards. */
export function createNote(db: DatabaseSync, { deckId, templateId, content, source }: NewNote, now: number) {
  const columns = createNoteColumns(content)
  const { lastInsertRowid } = prepareOnce(db, INSERT_NOTE).run({
    deckId,
    templateId,
    source,
    now,
    ...columns,
  })
  const id = Number(lastInsertRowid)
  return { id, cardsCount: createCards(db, id, content, now) }
}

export function updateNote(db: DatabaseSync, note: NoteRow, content: NoteContent, now: number) {
  db.prepare(`
    UPDATE notes SET updated_at = :now, fields = :fields, attachments = :attachments, is_reversed = :is_reversed,
      front_preview = :front_preview, back_preview = :back_preview, sort_text = :sort_text, search_text = :search_text
    WHERE id = :id`).run({ id: note.id, now, ...createNoteColumns(content) })
  updateCards(db, note.id, parseContent(note), content, now)
}
