import type { Result } from '@core/Store/Utils/Completion'
import { createAction } from '@reduxjs/toolkit'
import type { ActiveDay } from './activitySchemas'
import type { MarkedDates } from './calculateMarkedDates'
import type { DateRange } from './calendarDays'

/** What the day's celebration shows. */
export type StreakAchievementData = {
  /** Of the current week. */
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

/** Whether today's celebration is due. */
export const loadShouldShowStreakAchievementAction = createAction<{
  onComplete: (check: StreakAchievementCheck) => void
}>('activity/loadShouldShowStreakAchievement')
/** Tells the service, whose next token then says that today's celebration is over. */
export const markCurrentDayStreakShownAction = createAction<{ onComplete: (error?: Error) => void }>(
  'activity/markCurrentDayStreakShown',
)
