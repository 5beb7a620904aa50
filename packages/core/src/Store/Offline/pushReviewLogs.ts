import { baseCallAPI } from '@core/API/callAPI'
import { SessionIdentity } from '@core/API/SessionIdentity'
import type { DeckId } from '@core/Models/Deck'
import { getCardDatabase } from './Database/cardDatabase'
import { deleteReviewLogs, getReviewLogs } from './Database/reviewLogs'
import { OfflineAPI } from './OfflineAPI'

/** The service refuses requests that are too large, which would keep these grades here forever. */
const LOGS_AT_ONCE = 1000

/**
 * Sends the offline grades, or those before a time in milliseconds. Returns their decks, or undefined if the service
 * did not accept them. If only its answer was lost, they are sent again and count once.
 */
export async function pushReviewLogs(before?: number): Promise<DeckId[] | undefined> {
  const session = SessionIdentity.getCurrent()
  if (session.userId === undefined) return []
  const database = await getCardDatabase()
  const logs = await getReviewLogs(database, before)
  if (logs.length === 0) return []
  // Another user has signed in meanwhile.
  if (!SessionIdentity.isCurrent(session)) return undefined

  for (let start = 0; start < logs.length; start += LOGS_AT_ONCE) {
    const part = logs.slice(start, start + LOGS_AT_ONCE)
    const { error } = await baseCallAPI(OfflineAPI.push, part)
    if (error) return undefined
    await deleteReviewLogs(database, part)
  }
  return [...new Set(logs.map(({ deckId }) => deckId))]
}
