import type { DatabaseSync } from 'node:sqlite'
import { setImmediate, setTimeout as sleep } from 'node:timers/promises'
import { checkIsDiskFull } from '../Database/checkIsDiskFull.ts'
import { transaction } from '../Database/transaction.ts'
import type { ChangeQueue } from '../Server/ChangeQueue.ts'
import type { Job, JobKind } from './JobKind.ts'

type JobRow = {
  id: number
  kind: string
  user_id: number
  deck_id: number
  data: string
  total: number
  processed: number
  created_at: number
}

const toJob = (row: JobRow): Job => ({
  id: row.id,
  userId: row.user_id,
  deckId: row.deck_id,
  data: JSON.parse(row.data),
  total: row.total,
  processed: row.processed,
  now: row.created_at,
})

/** Milliseconds until jobs that a full disk has stopped, or that must be done, are tried again. */
const PAUSE = 60_000

/** Works on the jobs that requests leave in the table, one short step at a time, in turns. */
export class JobRunner {
  private readonly db: DatabaseSync
  private readonly runChange: ChangeQueue
  private readonly kinds: Readonly<Record<string, JobKind>>
  private isRunning = false
  private isStopped = false
  private lastId = 0
  /** Failed ones that are tried again after a pause. */
  private readonly pausedIds = new Set<number>()

  constructor(db: DatabaseSync, runChange: ChangeQueue, kinds: Readonly<Record<string, JobKind>>) {
    this.db = db
    this.runChange = runChange
    this.kinds = kinds
  }

  /** Called whenever a job was added, and at the start for jobs of an earlier run. */
  async wake() {
    if (this.isRunning) return
    this.isRunning = true
    try {
      // The change that adds a job is ahead in the queue, so its row stands when this one looks.
      while (await this.runChange(() => !this.isStopped && this.runNextStep())) await setImmediate()
    } catch (error) {
      // On a full disk, the failure of a job can't be saved either.
      console.error('The jobs have stopped', error)
      setTimeout(() => this.wake(), PAUSE).unref()
    } finally {
      this.isRunning = false
    }
  }

  /** Resolves when the job of this deck is done, and throws when it has failed. */
  async waitFor(deckId: number) {
    const find = this.db.prepare('SELECT id, status FROM jobs WHERE deck_id = ?')
    const readStatus = () => {
      const job = this.isStopped ? undefined : find.get(deckId)
      return this.pausedIds.has(Number(job?.id)) ? 'failed' : job?.status
    }
    while (readStatus() === 'running') await sleep(20)
    if (readStatus() === 'failed') throw new Error('The job of this request has failed')
  }

  stop() {
    this.isStopped = true
  }

  /** Skips jobs of kinds that only a newer version knows, until that version runs again. */
  private runNextStep(): boolean {
    const row = this.db
      .prepare(`
        SELECT * FROM jobs WHERE id = (
          SELECT id FROM jobs WHERE status = 'running' AND kind IN (SELECT value FROM json_each(?))
            AND id NOT IN (SELECT value FROM json_each(?))
          ORDER BY id <= ?, id LIMIT 1
        )`)
      .get(JSON.stringify(Object.keys(this.kinds)), JSON.stringify([...this.pausedIds]), this.lastId) as
      | JobRow
      | undefined
    const kind = row && this.kinds[row.kind]
    if (!kind) return false
    this.lastId = row.id
    try {
      transaction(this.db, () => this.runStep(row, kind))
    } catch (error) {
      console.error(`The job "${row.kind}" failed`, error)
      if (kind.mustBeDone || checkIsDiskFull(error)) this.pause(row.id)
      else transaction(this.db, () => this.giveUp(row, kind))
    }
    return true
  }

  private pause(id: number) {
    this.pausedIds.add(id)
    setTimeout(() => {
      this.pausedIds.delete(id)
      this.wake()
    }, PAUSE).unref()
  }

  private runStep(row: JobRow, kind: JobKind) {
    const { processed, data, failure = null } = kind.step(this.db, toJob(row))
    if (data === null) {
      // The app names this number when the job is over; notes may have come or gone since it began.
      this.db
        .prepare(
          `UPDATE jobs SET status = 'done', data = :failure, total = :processed, processed = :processed WHERE id = :id`,
        )
        .run({ processed, failure: JSON.stringify(failure), id: row.id })
    } else {
      this.db
        .prepare('UPDATE jobs SET processed = ?, data = ? WHERE id = ?')
        .run(Math.min(processed, row.total), JSON.stringify(data), row.id)
    }
  }

  /** The app announces the number of cards when a job ends, so it becomes zero. */
  private giveUp(row: JobRow, kind: JobKind) {
    kind.undo?.(this.db, toJob(row))
    this.db.prepare(`UPDATE jobs SET status = 'failed', total = 0, processed = 0 WHERE id = ?`).run(row.id)
  }
}
