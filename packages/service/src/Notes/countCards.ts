import type { DatabaseSync } from 'node:sqlite'

/** The number of cards that the user has of these notes. */
export const countCards = (db: DatabaseSync, userId: number, noteIds: readonly number[]) =>
  Number(
    db
      .prepare(`
        SELECT count(*) AS count FROM json_each(?) AS ids
          CROSS JOIN card_progresses ON card_progresses.note_id = ids.value AND card_progresses.user_id = ?
        WHERE status <> 'removed'`)
      .get(JSON.stringify(noteIds), userId)?.count,
  )
