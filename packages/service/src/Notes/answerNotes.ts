import type { DatabaseSync } from 'node:sqlite'
import { answerInParts } from '../Server/answerInParts.ts'
import type { ServiceContext } from '../Server/ServiceContext.ts'
import { loadNoteRecords } from './NoteRecord.ts'

/** Bytes of text. */
const LARGEST_PART = 500_000

function cutIntoParts(db: DatabaseSync, noteIds: readonly number[]): number[][] {
  const rows = db
    .prepare(`
      SELECT notes.id, octet_length(fields) AS size
      FROM json_each(?) AS ids CROSS JOIN notes ON notes.id = ids.value ORDER BY ids.key`)
    .all(JSON.stringify(noteIds))
  const parts: number[][] = []
  let room = 0
  for (const { id, size } of rows) {
    if (Number(size) > room) {
      parts.push([])
      room = LARGEST_PART
    }
    parts.at(-1)?.push(Number(id))
    room -= Number(size)
  }
  return parts
}

/** A list of notes. Pictures that were pasted as text make some a megabyte long: those are loaded one by one. */
export function answerNotes(c: ServiceContext, userId: number, noteIds: readonly number[]) {
  const { db, origin } = c.var
  const parts = cutIntoParts(db, noteIds).values()
  return answerInParts(
    c,
    parts.flatMap(ids => loadNoteRecords(db, userId, ids, origin)),
  )
}
