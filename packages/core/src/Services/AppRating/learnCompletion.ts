import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { SyncStorage } from '@core/Storage/SyncStorage'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'
import {
  getHasLiked,
  hasFiredTrigger,
  isInCooldown,
  isPermanentlyBlocked,
  markTriggerFired,
  touchLastShown,
} from './appRatingState'

/** The numbers of completed sessions after which the app asks for a rating. */
const CUMULATIVE_LEARN_THRESHOLDS = [1, 3, 21, 100, 365]
const CUMULATIVE_LEARN_THRESHOLDS_IF_NO_LIKE = [1, 3]

export type AppRatingTriggerMeta = {
  triggerId: string
  /** Sessions completed so far. */
  learnCount: number
  character: 'sparkle' | 'heart'
}

/** The question for this session, if any. Missed ones are not asked later. */
function evaluateTriggers(learnCount: number): AppRatingTriggerMeta | undefined {
  if (!CUMULATIVE_LEARN_THRESHOLDS.includes(learnCount) || isPermanentlyBlocked() || isInCooldown()) return
  if (CUMULATIVE_LEARN_THRESHOLDS_IF_NO_LIKE.includes(learnCount) && getHasLiked()) return
  const triggerId = `cumulative-learn-${learnCount}`
  if (hasFiredTrigger(triggerId)) return
  return { triggerId, learnCount, character: learnCount === 1 ? 'sparkle' : 'heart' }
}

/** A due question, held until the session's last screen is open. */
let pending: AppRatingTriggerMeta | undefined

/** Counts a completed study session. Returns the new number. */
export function recordLearnCompletion() {
  SyncStorage.incrementNumber(SyncStorageKey.NumberOfTimesCompletedLearn)
  const count = SyncStorage.getNumber(SyncStorageKey.NumberOfTimesCompletedLearn)
  AppAnalytics.getInstance().setUserProperty('nrot_learn_complete', count)
  pending = evaluateTriggers(count) ?? pending
  return count
}

/** Returns the due question once, and counts it as asked. */
export async function takePendingAppRatingTrigger() {
  const trigger = pending
  pending = undefined
  if (!trigger) return undefined
  await touchLastShown()
  await markTriggerFired(trigger.triggerId)
  return trigger
}
