import { LogError } from '@core/Services/CrashReporting/Log'
import { lateAnswersSentAction } from '../Learning/LearningActions'
import { StoreRegistry } from '../Utils/StoreRegistry'
import { selectIsLearningInOffline } from './OfflineSlice'
import { pushReviewLogs } from './pushReviewLogs'

/**
 * The part of the outbox that lies in the card database. `before` is in unix seconds. False while grades have to wait:
 * those of a session that goes on can still be taken back.
 */
export async function sendReviewLogs(before?: number): Promise<boolean> {
  const { getState, dispatch } = StoreRegistry.getStore()
  if (selectIsLearningInOffline(getState())) return false
  try {
    const ids = await pushReviewLogs(before && before * 1000)
    // The decks that load then also tell whose cards have to be downloaded again.
    if (ids?.length) dispatch(lateAnswersSentAction(ids))
    return ids !== undefined
  } catch (error) {
    // A damaged database must not hold up the grades that lie elsewhere.
    LogError(error, { prefix: 'Database' })
    return true
  }
}
