import type { DatabaseSync } from 'node:sqlite'
import { prepareOnce } from '../Database/prepareOnce.ts'
import { readIds } from '../Database/readIds.ts'
import { createHiddenNotesJob, startHiddenNotesJob } from '../Jobs/hiddenJobs.ts'
import { workOnSome } from '../Jobs/workOnSome.ts'
import { RESET } from '../Learning/CardProgress.ts'
import { getTime } from '../Server/getTime.ts'
import { getUser } from '../Server/getUser.ts'
import type { ServiceContext } from '../Server/ServiceContext.ts'
import { checkIsNotCopied } from './runningWork.ts'

const NOTES_AT_ONCE = 20
const OF_NOTES = 'WHERE user_id = ? AND note_id IN (SELECT value FROM json_each(?))'

/** Returns the notes that are left. */
const resetSome = (db: DatabaseSync, userId: number, noteIds: readonly number[]) =>
  workOnSome(noteIds, NOTES_AT_ONCE, some => {
    const ids = JSON.stringify(some)
    prepareOnce(db, `UPDATE card_progresses ${RESET} ${OF_NOTES}`).run(getTime(), userId, ids)
    // Found by card: a search by user would read all answers that the user has ever given.
    prepareOnce(
      db,
      `DELETE FROM review_logs WHERE progress_id IN (SELECT id FROM card_progresses ${OF_NOTES})`,
    ).run(userId, ids)
  })

export const resetProgressJob = createHiddenNotesJob((db, { userId, data }) =>
  resetSome(db, userId, data.noteIds),
)

/**
 * Everything in these decks is new again for this user. Frozen cards stay frozen. The request of a user with very many
 * cards is answered when a job has done the rest, and the app then loads the decks with their new numbers.
 */
export function resetProgress(c: ServiceContext, deckIds: readonly number[]) {
  const { db } = c.var
  const userId = getUser(c).id
  const [deckId = 0] = deckIds
  checkIsNotCopied(db, deckId, userId)
  const decks = JSON.stringify(deckIds)
  const inDecks = 'WHERE deck_id IN (SELECT value FROM json_each(:decks))'
  db.prepare(`DELETE FROM returned_cards ${inDecks} AND user_id = :userId`).run({ decks, userId })
  const noteIds = resetSome(db, userId, readIds(db, `SELECT id FROM notes ${inDecks}`, { decks }))
  if (!noteIds.length) return
  c.set('awaitedJobId', startHiddenNotesJob(c, 'reset_progress', { noteIds }))
  c.header('refetch_deck_ids', deckIds.join(','))
}
