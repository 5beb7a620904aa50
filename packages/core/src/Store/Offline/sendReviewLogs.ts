import { LogError } from '@core/Services/CrashReporting/Log'
import { lateAnswersSentAction } from '../Learning/LearningActions'
import { StoreRegistry } from '../Utils/StoreRegistry'
import { selectIsLearningInOffline } from './OfflineSlice'
import { pushReviewLogs } from './pushReviewLogs'

/**
 * Sends the grades in the card database. `before` is in unix seconds. Returns false while grades must wait: those of a
 * running session can still be undone.
 */
export async function sendReviewLogs(before?: number): Promise<boolean> {
  const { getState, dispatch } = StoreRegistry.getStore()
  if (selectIsLearningInOffline(getState())) return false
  try {
    const ids = await pushReviewLogs(before && before * 1000)
    // This reloads the decks, which also shows which cards must download again.
    if (ids?.length) dispatch(lateAnswersSentAction(ids))
    return ids !== undefined
  } catch (error) {
    // A damaged database must not block the grades in other places.
    LogError(error, { prefix: 'Database' })
    return true
  }
}
