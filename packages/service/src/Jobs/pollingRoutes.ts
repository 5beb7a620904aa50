import { getUser } from '../Server/getUser.ts'
import type { ServiceApp } from '../Server/ServiceContext.ts'

type JobRow = {
  id: number
  deck_id: number
  deck_state: string
  total: number
  processed: number
  folder_id: number | null
}

export function registerPollingRoutes(api: ServiceApp) {
  /**
   * The decks on which something is being done. The app takes a deck that leaves the list for finished, so even the
   * quickest job is listed once.
   */
  api.get('/decks/polling', c => {
    const { db } = c.var
    const user = getUser(c)
    const jobs = db
      .prepare(`
        SELECT jobs.*, member.folder_id
        FROM jobs
          JOIN decks ON decks.id = jobs.deck_id
          LEFT JOIN deck_members AS member ON member.deck_id = decks.root_id AND member.user_id = jobs.user_id
        WHERE jobs.user_id = ? AND jobs.kind <> 'delete_deck'
        ORDER BY jobs.id`)
      .all(user.id) as JobRow[]
    db.prepare(`
      DELETE FROM jobs WHERE status IN ('done', 'failed') AND id IN (SELECT value FROM json_each(?))`).run(
      JSON.stringify(jobs.map(({ id }) => id)),
    )
    const latest = new Map(jobs.map(job => [job.deck_id, job]))
    return c.json(
      [...latest.values()].map(({ deck_id, deck_state, total, processed, folder_id }) => ({
        id: deck_id,
        state: deck_state,
        counters: { total, processed },
        folderId: folder_id,
      })),
    )
  })
}
