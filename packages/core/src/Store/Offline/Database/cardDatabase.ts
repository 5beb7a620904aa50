import { SessionIdentity } from '@core/API/SessionIdentity'
import { openSQLDatabase } from '@core/Platform/SQLite'
import type { SQLDatabase } from '@core/Platform/SQLite/types'
import { LogError } from '@core/Services/CrashReporting/Log'
import { NoteAttachmentsCacheManager } from '../Attachments/NoteAttachmentsCacheManager'
import { deleteAllCards } from './cards'
import { moveReviewLogs } from './reviewLogs'
import { DB_NAME, SCHEMA_MIGRATIONS } from './schema'

const migrate = (database: SQLDatabase) =>
  database.transaction(async ({ query, execute }) => {
    const [row] = await query<{ user_version: number }>('PRAGMA user_version')
    const missing = SCHEMA_MIGRATIONS.slice(row?.user_version)
    for (const step of missing) await execute(step)
    if (missing.length > 0) await execute(`PRAGMA user_version = ${SCHEMA_MIGRATIONS.length}`)
  })

export async function openCardDatabase(userId: unknown): Promise<SQLDatabase> {
  const database = await openSQLDatabase(`${DB_NAME}-${userId}.db`)
  await migrate(database)
  return database
}

let current: { userId: unknown; database: Promise<SQLDatabase> } | undefined

/**
 * The downloaded cards and unsent grades of whoever is signed in. Work that takes long keeps the one that it began
 * with: its user may have gone when it ends.
 */
export function getCardDatabase(): Promise<SQLDatabase> {
  const { userId } = SessionIdentity.getCurrent()
  if (current && current.userId === userId) return current.database

  const opened = { userId, database: openCardDatabase(userId) }
  current = opened
  opened.database.catch(error => {
    LogError(error, { prefix: 'Database' })
    // The next caller tries again.
    if (current === opened) current = undefined
  })
  return opened.database
}

/**
 * Deletes what was downloaded for a user who is no longer signed in, or in an earlier run of the app for cards that were
 * about to be studied. Grades that could not be sent wait in their own database for the same user to come back. Those of
 * a guest follow the cards into the account.
 */
export async function forgetFormerUser({ wasGuest = false } = {}) {
  const former = current
  // Somebody without a downloaded deck has studied too.
  if (!former) return NoteAttachmentsCacheManager.cleanAhead()
  if (former.userId === SessionIdentity.getCurrent().userId) return
  current = undefined
  await NoteAttachmentsCacheManager.clean()
  const database = await former.database
  if (wasGuest) await moveReviewLogs(database, await getCardDatabase())
  await deleteAllCards(database)
  await database.close()
}
