import type { Result } from '@core/Store/Utils/Completion'
import { createAction } from '@reduxjs/toolkit'
import type { ActiveDay } from './activitySchemas'
import type { MarkedDates } from './calculateMarkedDates'
import type { DateRange } from './calendarDays'

/** The content of the streak celebration. */
export type StreakAchievementData = {
  /** The marked days of the current week. */
  markedDates: MarkedDates
  streakValue: number
}

export type StreakAchievementCheck = Result<
  { shouldShow: false } | { shouldShow: true; data: StreakAchievementData }
>

export const loadActiveDaysAction = createAction<DateRange>('activity/loadActiveDays')
export const loadActiveDaysSucceededAction = createAction<{ activeDays: ActiveDay[]; dateRange: DateRange }>(
  'activity/loadActiveDaysSucceeded',
)
export const loadActiveDaysFailedAction = createAction<{ error: Error }>('activity/loadActiveDaysFailed')

/** Checks whether today's celebration is due. */
export const loadShouldShowStreakAchievementAction = createAction<{
  onComplete: (check: StreakAchievementCheck) => void
}>('activity/loadShouldShowStreakAchievement')
/** Tells the service that today's celebration was shown. Its next token confirms it. */
export const markCurrentDayStreakShownAction = createAction<{ onComplete: (error?: Error) => void }>(
  'activity/markCurrentDayStreakShown',
)
