import type { DatabaseSync } from 'node:sqlite'
import { getUser } from '../Server/getUser.ts'
import type { ServiceContext } from '../Server/ServiceContext.ts'
import type { JobName } from './jobKinds.ts'

export interface NewJob {
  kind: JobName
  /** The deck that shows the job, and the state in which it does. */
  deckId: number
  deckState: 'cloning' | 'duplicating' | 'notes_moving' | 'notes_importing' | 'processing' | 'bulk_reversing'
  /** The number that the steps count up to. */
  total: number
  /** Saved as JSON. */
  data: unknown
}

export interface Client {
  userId: number
  /** By the user's clock. */
  now: number
}

/**
 * Called by a step of another job, the runner finds it by itself. A request has to wake the runner: see `startJob`.
 * Returns its id.
 */
export function addJob(
  db: DatabaseSync,
  { userId, now }: Client,
  { kind, deckId, deckState, total, data }: NewJob,
) {
  const { lastInsertRowid } = db
    .prepare(`
    INSERT INTO jobs (kind, user_id, deck_id, deck_state, data, total, created_at) VALUES (?, ?, ?, ?, ?, ?, ?)`)
    .run(kind, userId, deckId, deckState, JSON.stringify(data), total, now)
  return Number(lastInsertRowid)
}

/** The job begins after the answer has been sent, and goes on after a restart of the service. */
export function startJob(c: ServiceContext, job: NewJob) {
  const id = addJob(c.var.db, { userId: getUser(c).id, now: c.var.now }, job)
  c.var.jobs.wake()
  return id
}
