import type { DatabaseSync } from 'node:sqlite'
import { prepareOnce } from '../Database/prepareOnce.ts'
import { createHiddenNotesJob, startHiddenNotesJob } from '../Jobs/hiddenJobs.ts'
import { workOnSome } from '../Jobs/workOnSome.ts'
import { getUser } from '../Server/getUser.ts'
import type { ServiceContext } from '../Server/ServiceContext.ts'

interface Freeze {
  noteIds: readonly number[]
  isFrozen: boolean
}

const NOTES_AT_ONCE = 20
const SET_STATUS = `
  UPDATE card_progresses SET status = :after
  WHERE user_id = :userId AND status = :before AND note_id IN (SELECT value FROM json_each(:ids))`

/** Returns the notes that are left. */
function freezeSome(db: DatabaseSync, userId: number, { noteIds, isFrozen }: Freeze) {
  const [before, after] = isFrozen ? ['active', 'frozen'] : ['frozen', 'active']
  return workOnSome(noteIds, NOTES_AT_ONCE, some => {
    prepareOnce(db, SET_STATUS).run({ userId, before, after, ids: JSON.stringify(some) })
  })
}

export const freezeNotesJob = createHiddenNotesJob<Freeze>((db, { userId, data }) =>
  freezeSome(db, userId, data),
)

/**
 * Freezing concerns only the user, so it is allowed in decks that they can't edit. With very many notes, a job does the
 * rest before the request is answered.
 */
export function freezeNotes(c: ServiceContext, freeze: Freeze) {
  const noteIds = freezeSome(c.var.db, getUser(c).id, freeze)
  if (noteIds.length) c.set('awaitedJobId', startHiddenNotesJob(c, 'freeze_notes', { ...freeze, noteIds }))
}
