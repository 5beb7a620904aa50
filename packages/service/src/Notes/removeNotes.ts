import type { DatabaseSync } from 'node:sqlite'
import { createHiddenNotesJob } from '../Jobs/hiddenJobs.ts'
import { removeUnusedPictures } from './pictures.ts'

const NOTES_AT_ONCE = 50
const CARDS_AT_ONCE = 500

/**
 * Counts a card once for each user who studies it. Deleting more would hold up all other requests, and is done in the
 * steps of a job.
 */
const MOST_CARDS_IN_REQUEST = 1000

export const checkAreMany = (db: DatabaseSync, column: 'note_id' | 'deck_id', ids: readonly number[]) =>
  db
    .prepare(`
      SELECT 1 FROM card_progresses WHERE ${column} IN (SELECT value FROM json_each(?))
      LIMIT 1 OFFSET ${MOST_CARDS_IN_REQUEST}`)
    .get(JSON.stringify(ids)) !== undefined

export const removeNotes = (db: DatabaseSync, noteIds: readonly number[]) =>
  db.prepare('DELETE FROM notes WHERE id IN (SELECT value FROM json_each(?))').run(JSON.stringify(noteIds))

/**
 * Deletes some of these notes in a short step, and returns the others. Cards are deleted user by user, in the order of
 * the table: note by note, each step would write ten times as much to the disk.
 */
export function removeSomeNotes(db: DatabaseSync, noteIds: readonly number[]): readonly number[] {
  const next = noteIds.slice(0, NOTES_AT_ONCE)
  const { changes } = db
    .prepare(`
      DELETE FROM card_progresses WHERE id IN (
        SELECT id FROM card_progresses WHERE note_id IN (SELECT value FROM json_each(?))
        ORDER BY user_id LIMIT ${CARDS_AT_ONCE})`)
    .run(JSON.stringify(next))
  if (changes === CARDS_AT_ONCE) return noteIds
  removeNotes(db, next)
  return noteIds.slice(NOTES_AT_ONCE)
}

const removeAllNotes = createHiddenNotesJob((db, { data }) => removeSomeNotes(db, data.noteIds))

/** After a failure, the user sees the notes again and may want to keep them: it is not tried again. */
export const removeNotesJob: typeof removeAllNotes = {
  step(db, job) {
    const { data } = removeAllNotes.step(db, job)
    // Their pictures can take more room than all cards.
    return { data: data ?? (removeUnusedPictures(db, job.userId) ? { noteIds: [] } : null) }
  },
}
