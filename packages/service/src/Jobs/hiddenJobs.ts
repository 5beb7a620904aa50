import type { DatabaseSync } from 'node:sqlite'
import { createDeck } from '../Decks/createDeck.ts'
import { getUser } from '../Server/getUser.ts'
import type { ServiceContext } from '../Server/ServiceContext.ts'
import type { JobKind } from './JobKind.ts'
import type { JobName } from './jobKinds.ts'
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
