import type { DatabaseSync } from 'node:sqlite'
import { createDeck } from '../Decks/createDeck.ts'
import { getUser } from '../Server/getUser.ts'
import type { ServiceContext } from '../Server/ServiceContext.ts'
import type { Job, JobKind } from './JobKind.ts'
import type { JobName } from './jobKinds.ts'
import { addPortion, cutIntoPortions, takePortion } from './portions.ts'
import { addJob, type Client } from './startJob.ts'

/**
 * For long work that users need not see. A job needs a deck: this one is on no shelf, and is deleted with the last
 * step. Returns its id.
 */
export function addHiddenJob(db: DatabaseSync, client: Client, kind: JobName, data: unknown): number {
  const deckId = createDeck(db, { ownerId: client.userId, name: '', isOnShelf: false }, client.now)
  addJob(db, client, { kind, deckId, deckState: 'processing', total: 0, data })
  return deckId
}

export function startHiddenJob(c: ServiceContext, kind: JobName, data: unknown): number {
  const deckId = addHiddenJob(c.var.db, { userId: getUser(c).id, now: c.var.now }, kind, data)
  c.var.jobs.wake()
  return deckId
}

/** Each step returns the data for the next one, or null. */
export const createHiddenJob = <Data>(
  work: (...args: Parameters<JobKind<Data>['step']>) => Data | null,
): JobKind<Data> => ({
  step(db, job) {
    const data = work(db, job)
    if (data === null) db.prepare('DELETE FROM decks WHERE id = ?').run(job.deckId)
    return { processed: 0, data }
  },
  mustBeDone: true,
})

interface NotesData {
  noteIds: readonly number[]
}

export function startHiddenNotesJob(c: ServiceContext, kind: JobName, data: NotesData): number {
  const [noteIds = [], ...others] = cutIntoPortions(data.noteIds)
  const deckId = startHiddenJob(c, kind, { ...data, noteIds })
  const job = c.var.db.prepare('SELECT id FROM jobs WHERE deck_id = ?').get(deckId)
  for (const portion of others) addPortion(c.var.db, Number(job?.id), portion)
  return deckId
}

/** Each step works on some of the notes and returns the others. */
export const createHiddenNotesJob = <Data extends NotesData>(
  work: (db: DatabaseSync, job: Job<Data>) => readonly number[],
): JobKind<Data> =>
  createHiddenJob((db, job) => {
    const left = work(db, job)
    const noteIds = left.length ? left : takePortion<number>(db, job.id)
    return noteIds.length ? { ...job.data, noteIds } : null
  })
