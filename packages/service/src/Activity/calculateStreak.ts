import { MOST_FREEZES } from '../../../rules/src/limits.ts'
import { addDays } from '../Scheduler/Day.ts'

export interface Streak {
  currentDuration: number
  longestDuration: number
  totalActiveDays: number
  todayCompleted: boolean
  availableFreezeCount: number
  nextFreezeMinimumStreak: number
  /** Missed days that a freeze covered. */
  freezeDays: string[]
}

/** Cards to study on a day to make it count. */
export const DAILY_GOAL = 5
const DAYS_PER_FREEZE = 7

/**
 * The streak as of `today`, replayed from the days on which the user reached the daily goal ("YYYY-MM-DD",
 * ascending). Nothing is stored, so days that arrive late from an offline device and a clock that was moved
 * both lead to the right figures.
 */
export function calculateStreak(studiedDays: readonly string[], today: string): Streak {
  const studied = new Set(studiedDays.filter(day => day <= today))
  const freezeDays: string[] = []
  let current = 0
  let longest = 0
  let freezes = 0
  let nextFreeze = DAYS_PER_FREEZE

  const coverMissedDays = (from: string, until: string) => {
    for (let day = from; day < until && current; day = addDays(day, 1)) {
      if (freezes) {
        freezes -= 1
        freezeDays.push(day)
        countDay()
      } else {
        current = 0
        nextFreeze = DAYS_PER_FREEZE
      }
    }
  }
  const countDay = () => {
    current += 1
    longest = Math.max(longest, current)
    if (current < nextFreeze) return
    nextFreeze = current + DAYS_PER_FREEZE
    freezes = Math.min(MOST_FREEZES, freezes + 1)
  }

  let next = today
  for (const day of studied) {
    coverMissedDays(next, day)
    countDay()
    next = addDays(day, 1)
  }
  // Today is not missed before it is over.
  coverMissedDays(next, today)
  return {
    currentDuration: current,
    longestDuration: longest,
    totalActiveDays: studied.size,
    todayCompleted: studied.has(today),
    availableFreezeCount: freezes,
    nextFreezeMinimumStreak: nextFreeze,
    freezeDays,
  }
}
