import type { DatabaseSync } from 'node:sqlite'

export interface Job<Data = unknown> {
  id: number
  userId: number
  data: Data
  total: number
  processed: number
  /** When it was asked for, by the user's clock. */
  now: number
}

/** Shown to the user. */
export interface JobFailure {
  title: string
  body: string
}

/** The message after an import that has left out long notes. */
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
    /** Not counted for jobs that users do not see. */
    processed?: number
    data: Data | null
    /** Set by the last step: what could not be done. */
    failure?: JobFailure
  }
  /** Takes back earlier steps of a job that can't be finished. */
  undo?(db: DatabaseSync, job: Job<Data>): void
  /** For jobs that users neither see nor ask for again: tried until they are done. */
  mustBeDone?: boolean
}
