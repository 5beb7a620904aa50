import { baseCallAPI } from '@core/API/callAPI'
import { SessionIdentity } from '@core/API/SessionIdentity'
import type { DeckId } from '@core/Models/Deck'
import { getCardDatabase } from './Database/cardDatabase'
import { deleteReviewLogs, getReviewLogs } from './Database/reviewLogs'
import { OfflineAPI } from './OfflineAPI'

/** The service refuses requests that are too large, and these grades would stay here for good. */
const LOGS_AT_ONCE = 1000

/**
 * Sends the grades that were given without a connection, or those before a time in milliseconds. Gives their decks,
 * or nothing when the service did not take them. If only its answer was lost, they come again and count once.
 */
export async function pushReviewLogs(before?: number): Promise<DeckId[] | undefined> {
  const session = SessionIdentity.getCurrent()
  if (session.userId === undefined) return []
  const database = await getCardDatabase()
  const logs = await getReviewLogs(database, before)
  if (logs.length === 0) return []
  // Somebody else has signed in while they were read.
  if (!SessionIdentity.isCurrent(session)) return undefined

  for (let start = 0; start < logs.length; start += LOGS_AT_ONCE) {
    const part = logs.slice(start, start + LOGS_AT_ONCE)
    const { error } = await baseCallAPI(OfflineAPI.push, part)
    if (error) return undefined
    await deleteReviewLogs(database, part)
  }
  return [...new Set(logs.map(({ deckId }) => deckId))]
}
