import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { SyncStorage } from '@core/Storage/SyncStorage'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'
import { markTriggerFired, touchLastShown } from './appRatingState'
import { type AppRatingTriggerMeta, evaluateTriggers } from './appRatingTriggers'

/** Due, but held until the session's last screen stands. */
let pending: AppRatingTriggerMeta | undefined

/** Counts a completed study session, and returns how many there have been. */
export function recordLearnCompletion() {
  SyncStorage.incrementNumber(SyncStorageKey.NumberOfTimesCompletedLearn)
  const count = SyncStorage.getNumber(SyncStorageKey.NumberOfTimesCompletedLearn)
  AppAnalytics.getInstance().setUserProperty('nrot_learn_complete', count)
  pending = evaluateTriggers(count) ?? pending
  return count
}

/** Hands out the question that is due, once. It counts as asked from then on. */
export async function takePendingAppRatingTrigger() {
  const trigger = pending
  pending = undefined
  if (!trigger) return undefined
  await touchLastShown()
  await markTriggerFired(trigger.triggerId)
  return trigger
}
