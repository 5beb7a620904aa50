import type { DatabaseSync } from 'node:sqlite'

export interface Job<Data = unknown> {
  id: number
  userId: number
  /** The deck under which the job is listed. */
  deckId: number
  data: Data
  total: number
  processed: number
  /** When it was asked for, by the user's clock. */
  now: number
}

/** In words for the user. */
export interface JobFailure {
  title: string
  body: string
}

/** For the end of an import whose other notes have come. */
export const describeLeftOut = (count: number): JobFailure | undefined =>
  count ? { title: `Cards that are too long: ${count}`, body: '' } : undefined

export interface JobKind<Data = unknown> {
  /**
   * Does the next few hundred notes. `processed` counts what is done so far, `data` is for the next step; null ends
   * the job. What a step writes is saved together with both, so a job goes on after a crash as if nothing had happened.
   */
  step(
    db: DatabaseSync,
    job: Job<Data>,
  ): {
    processed: number
    data: Data | null /** With the end: what could not be done. */
    failure?: JobFailure
  }
  /** Takes back what earlier steps made, for a job that cannot be finished. */
  undo?(db: DatabaseSync, job: Job<Data>): void
  /** Nobody hears of its failure or would ask for it again, so it is tried until it is done. */
  mustBeDone?: boolean
}
