import type { Row } from '../Database/tables.ts'
import { getLanguage } from '../Server/getLanguage.ts'
import { getUser } from '../Server/getUser.ts'
import type { ServiceApp } from '../Server/ServiceContext.ts'
import { describeFailure } from './describeFailure.ts'
import type { JobFailure } from './JobKind.ts'

type JobRow = Row<'jobs', 'id' | 'status' | 'total' | 'processed'> &
  Row<'deck_members', 'folder_id'> & { deck_id: number; deck_state: string; data: string | null }

const JOB_FAILURE = { title: 'Something went wrong', body: 'Please try again.' }

/** Why a job has ended early, in words for its user. */
function readFailure({ status, data, processed }: JobRow, language: string) {
  const failure: JobFailure | null = status === 'failed' ? JOB_FAILURE : JSON.parse(data ?? 'null')
  return failure ? describeFailure(failure, processed > 0 && !failure.hasAllCards, language) : undefined
}

/**
 * Milliseconds for which an ended job is listed. All devices and tabs that follow it ask meanwhile, and would otherwise
 * miss its failure, or say the number of all cards in the deck instead of that of the new ones.
 */
const ENDED_LIFETIME = 60_000

const checkHasEnded = ({ status }: JobRow) => status === 'done' || status === 'failed'

export function registerPollingRoutes(api: ServiceApp) {
  /** When the end of a job was first told, by its id. */
  const toldAt = new Map<number, number>()

  /**
   * The decks with a running job, for all their members. The app takes a deck that leaves the list for finished, so
   * even the quickest job is listed for a while for the user who began it.
   */
  api.get('/decks/polling', async c => {
    const { db, runChange } = c.var
    const user = getUser(c)
    const jobs = db
      .prepare(`
        SELECT jobs.id, jobs.deck_id, deck_state, jobs.status, total, processed, member.folder_id,
          -- The data of a running job can be long: too much for a request that many people repeat.
          iif(jobs.status = 'done', data, NULL) AS data
        FROM jobs
          JOIN decks ON decks.id = jobs.deck_id
          LEFT JOIN deck_members AS member ON member.deck_id = decks.root_id AND member.user_id = :user
        WHERE jobs.id IN (
            SELECT id FROM jobs WHERE user_id = :user
            UNION SELECT jobs.id
              FROM deck_members AS own JOIN decks ON decks.root_id = own.deck_id JOIN jobs ON jobs.deck_id = decks.id
              WHERE own.user_id = :user AND own.state = 'active' AND jobs.status IN ('running', 'making')
          )
        ORDER BY jobs.id`)
      .all({ user: user.id }) as JobRow[]
    const time = Date.now()
    const checkIsOld = ({ id }: JobRow) => time - (toldAt.get(id) ?? time) > ENDED_LIFETIME
    const listed = jobs
      .filter(job => !checkIsOld(job))
      .map(job => ({ ...job, failure: readFailure(job, getLanguage(c)) }))
    // A deck has one entry: a job that still runs, or else the last to end. A failure wins if others ended with it.
    const getEnd = (job: (typeof listed)[number]) =>
      checkHasEnded(job) ? (toldAt.get(job.id) ?? time) + (job.failure ? 1 : 0) : Number.MAX_VALUE
    const shown = new Map(listed.toSorted((a, b) => getEnd(a) - getEnd(b)).map(job => [job.deck_id, job]))
    for (const job of listed.filter(checkHasEnded)) {
      // While another job runs in the deck, a failure waits for its end.
      const isTold = !job.failure || shown.get(job.deck_id) === job
      if (isTold && !toldAt.has(job.id)) toldAt.set(job.id, time)
    }
    const forgotten = jobs.filter(checkIsOld).map(({ id }) => id)
    if (forgotten.length) {
      for (const id of forgotten) toldAt.delete(id)
      await runChange(db =>
        db
          .prepare('DELETE FROM jobs WHERE id IN (SELECT value FROM json_each(?))')
          .run(JSON.stringify(forgotten)),
      )
    }
    return c.json(
      [...shown.values()].map(job => ({
        id: job.deck_id,
        state: job.deck_state,
        isEnded: checkHasEnded(job),
        counters: { total: job.total, processed: job.processed },
        folderId: job.folder_id,
        failure: job.failure,
      })),
    )
  })
}
