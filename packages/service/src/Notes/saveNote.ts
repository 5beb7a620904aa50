import type { DatabaseSync } from 'node:sqlite'
import { LONGEST_NOTE } from '../../../rules/src/limits.ts'
import type { CardKind } from '../Cards/listCards.ts'
import { measureNote } from '../Cards/measureNote.ts'
import type { NoteContent } from '../Cards/NoteContent.ts'
import { insertCards, listAllowedCards, updateCards } from '../Cards/saveCards.ts'
import { prepareOnce } from '../Database/prepareOnce.ts'
import { RequestError } from '../Server/RequestError.ts'
import {
  CONTENT_COLUMNS,
  createNoteColumns,
  type NoteRow,
  type NoteSource,
  parseContent,
  SET_CONTENT,
} from './Note.ts'

interface NotePlace {
  deckId: number
  templateId: string
  source: NoteSource
}

/** The note with all columns that follow from its content. */
export interface PreparedNote {
  columns: ReturnType<typeof createNoteColumns>
  cards: CardKind[]
}

/** A note from before there was a limit may stay as long as it is. */
export function checkLength(content: NoteContent, before?: NoteContent) {
  const length = measureNote(content)
  if (length <= LONGEST_NOTE || (before && length <= measureNote(before))) return
  throw new RequestError(422, 'This text is too long')
}

export function prepareNote(content: NoteContent): PreparedNote {
  checkLength(content)
  return { columns: createNoteColumns(content), cards: listAllowedCards(content) }
}

const INSERT_NOTE = `
  INSERT INTO notes (deck_id, template_id, source, created_at, updated_at, ${CONTENT_COLUMNS})
  VALUES (:deckId, :templateId, :source, :now, :now, ${CONTENT_COLUMNS.map(name => `:${name}`)})`

/** Returns the id of the note and the number of its cards. */
export function insertNote(
  db: DatabaseSync,
  { columns, cards, ...place }: NotePlace & PreparedNote,
  now: number,
) {
  const { lastInsertRowid } = prepareOnce(db, INSERT_NOTE).run({ ...place, now, ...columns })
  const id = Number(lastInsertRowid)
  insertCards(db, id, cards, now)
  return { id, cardsCount: cards.length }
}

const FIND_NOTES = `
  SELECT * FROM notes
  WHERE deck_id = :deckId AND created_at = :now AND fields = :fields AND is_reversed = :is_reversed`

const listPictures = ({ attachments }: NoteContent) =>
  new Set(Object.values(attachments).flatMap(pictures => pictures.map(({ id }) => id)))

/**
 * The app sends a note until it gets an answer, perhaps days later, when `answerOnce` has forgotten the first attempt.
 * Some of its pictures may have failed with one attempt and not with another.
 */
export function findSameNote(
  db: DatabaseSync,
  { deckId, columns }: Pick<NotePlace & PreparedNote, 'deckId' | 'columns'>,
  now: number,
) {
  const { fields, is_reversed } = columns
  const notes = prepareOnce(db, FIND_NOTES).all({ deckId, now, fields, is_reversed }) as NoteRow[]
  const sent = listPictures(parseContent(columns))
  return notes.find(note => {
    const saved = listPictures(parseContent(note))
    return saved.isSubsetOf(sent) || sent.isSubsetOf(saved)
  })
}

/** Adds the pictures that had failed, unless the note was edited since: its user may have removed them. */
export function addLatePictures(db: DatabaseSync, note: NoteRow, content: NoteContent, now: number) {
  const isEdited = note.updated_at !== note.created_at
  const isLate = listPictures(content).size > listPictures(parseContent(note)).size
  if (isLate && !isEdited) updateNote(db, note, content, now)
}

export const createNote = (
  db: DatabaseSync,
  { content, ...place }: NotePlace & { content: NoteContent },
  now: number,
) => insertNote(db, { ...place, ...prepareNote(content) }, now)

export function updateNote(db: DatabaseSync, note: NoteRow, content: NoteContent, now: number) {
  const before = parseContent(note)
  checkLength(content, before)
  db.prepare(`UPDATE notes SET updated_at = :now, ${SET_CONTENT} WHERE id = :id`).run({
    id: note.id,
    now,
    ...createNoteColumns(content),
  })
  updateCards(db, note.id, before, content, now)
}
