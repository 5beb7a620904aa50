import { fetchInternalAuthorized } from '@core/API/fetchInternal'
import { getQueryString } from '@core/API/getQueryString'
import { ActiveDaysAPIResponseSchema } from './activitySchemas'
import type { CalendarDay } from './calendarDays'

export const ActivityAPI = {
  getActiveDays: (start_date: CalendarDay, end_date: CalendarDay) =>
    fetchInternalAuthorized({
      path: `streaks?${getQueryString().stringify({ start_date, end_date })}`,
      requestInit: { method: 'GET' },
      schema: ActiveDaysAPIResponseSchema,
    }),

  markCurrentDayStreakShown: () =>
    fetchInternalAuthorized({
      path: 'streaks/current_day_streak_shown',
      requestInit: { method: 'POST' },
    }),
}
