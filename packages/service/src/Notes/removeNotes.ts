import type { DatabaseSync } from 'node:sqlite'
import { forgetUnusedCards } from '../Accounts/forgetUnusedCards.ts'
import { createHiddenNotesJob, startHiddenNotesJob } from '../Jobs/hiddenJobs.ts'
import { getUser } from '../Server/getUser.ts'
import type { ServiceContext } from '../Server/ServiceContext.ts'
import { removeUnusedPictures } from './pictures.ts'

const NOTES_AT_ONCE = 50
const CARDS_AT_ONCE = 500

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
  db.prepare('DELETE FROM notes WHERE id IN (SELECT value FROM json_each(?))').run(JSON.stringify(next))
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

/** Deletes notes that the user may edit. With many of them, a job does the rest before the request is answered. */
export function removeNotes(c: ServiceContext, noteIds: readonly number[]) {
  const { db } = c.var
  forgetUnusedCards(c, 'id', noteIds)
  const left = removeSomeNotes(db, noteIds)
  if (left.length) c.set('awaitedJobId', startHiddenNotesJob(c, 'remove_notes', { noteIds: left }))
  else if (removeUnusedPictures(db, getUser(c).id)) startHiddenNotesJob(c, 'remove_notes', { noteIds: [] })
}
