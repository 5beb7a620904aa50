import type { DailyLimits } from '../Scheduler/limitToday.ts'
import type { SchedulerSettings } from '../Scheduler/Scheduler.ts'

export type AlgorithmPreset = 'general' | 'languages' | 'medical' | 'speed_learning' | 'custom'
export type AlgorithmType = 'spacedRepetition' | 'speedLearning'

export const getAlgorithmType = (preset: AlgorithmPreset): AlgorithmType =>
  preset === 'speed_learning' ? 'speedLearning' : 'spacedRepetition'

const DAY = 24 * 60

const GENERAL: SchedulerSettings = {
  steps: [1, 15],
  easyBonusPercent: 130,
  intervalModifierPercent: 100,
  maxIntervalMinutes: 365 * DAY,
}

/** The values that a deck gets when its preset is chosen. Custom settings start from those of the deck. */
export const ALGORITHM_PRESETS: Record<Exclude<AlgorithmPreset, 'custom'>, SchedulerSettings> = {
  general: GENERAL,
  // New words come back often at first, then at longer intervals.
  languages: { ...GENERAL, steps: [1, 10, 60, 8 * 60], intervalModifierPercent: 110 },
  // Much material in a short time: few repetitions of a card, none of them far away.
  medical: { ...GENERAL, steps: [20], easyBonusPercent: 150, maxIntervalMinutes: 180 * DAY },
  speed_learning: GENERAL,
}

/** The medical preset promises that there are no daily limits. */
export const DEFAULT_DAILY_LIMITS: Record<Exclude<AlgorithmPreset, 'custom'>, DailyLimits> = {
  general: { newCardsPerDay: 20, maxCardsPerDay: 200 },
  languages: { newCardsPerDay: 20, maxCardsPerDay: 200 },
  medical: { newCardsPerDay: null, maxCardsPerDay: null },
  speed_learning: { newCardsPerDay: 20, maxCardsPerDay: 200 },
}
