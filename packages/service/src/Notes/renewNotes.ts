import type { DatabaseSync } from 'node:sqlite'
import { setImmediate } from 'node:timers/promises'
import { prepareOnce } from '../Database/prepareOnce.ts'
import { transaction } from '../Database/transaction.ts'
import type { BackgroundWork } from '../Server/BackgroundWork.ts'
import { createNoteTexts, type NoteRow, parseContent } from './Note.ts'

const NOTES_AT_ONCE = 5

const LIST_NOTES = `SELECT * FROM notes WHERE id > ? ORDER BY id LIMIT ${NOTES_AT_ONCE}`

const TEXTS = Object.keys(createNoteTexts({ fields: {}, attachments: {}, isReversed: false }))
const VALUES = TEXTS.map(name => `:${name}`)
const RENEW = `UPDATE notes SET (${TEXTS}) = (${VALUES}) WHERE id = :id AND (${TEXTS}) IS NOT (${VALUES})`

/** Returns the id of the last note that it has read, or 0 when there are no more. */
function renewSome(db: DatabaseSync, lastId: number) {
  const notes = prepareOnce(db, LIST_NOTES).all(lastId) as NoteRow[]
  for (const note of notes)
    prepareOnce(db, RENEW).run({ id: note.id, ...createNoteTexts(parseContent(note)) })
  return notes.at(-1)?.id ?? 0
}

/**
 * Brings the texts of all notes in line with today's rules, at each start. So a changed rule, or an updated package that reads
 * formulas, needs no migration. Notes that are copied before their turn are read again as copies, which have higher ids.
 */
export async function renewNotes(db: DatabaseSync, { runChange, checkIsStopped }: BackgroundWork) {
  let lastId = 0
  do {
    await setImmediate()
    lastId = await runChange(() => (checkIsStopped() ? 0 : transaction(db, () => renewSome(db, lastId))))
  } while (lastId)
}
