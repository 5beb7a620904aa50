import { getHasLiked, hasFiredTrigger, isInCooldown, isPermanentlyBlocked } from './appRatingState'

/** Completed sessions after which the app asks how it is liked. */
const CUMULATIVE_LEARN_THRESHOLDS = [1, 3, 21, 100, 365]
const CUMULATIVE_LEARN_THRESHOLDS_IF_NO_LIKE = [1, 3]

export type AppRatingTriggerMeta = {
  triggerId: string
  /** Sessions completed so far. */
  learnCount: number
  character: 'sparkle' | 'heart'
}

/** The question that is due with this session, if any. One that was missed is not made up for. */
export function evaluateTriggers(learnCount: number): AppRatingTriggerMeta | undefined {
  if (!CUMULATIVE_LEARN_THRESHOLDS.includes(learnCount) || isPermanentlyBlocked() || isInCooldown()) return
  if (CUMULATIVE_LEARN_THRESHOLDS_IF_NO_LIKE.includes(learnCount) && getHasLiked()) return
  const triggerId = `cumulative-learn-${learnCount}`
  if (hasFiredTrigger(triggerId)) return
  return { triggerId, learnCount, character: learnCount === 1 ? 'sparkle' : 'heart' }
}
