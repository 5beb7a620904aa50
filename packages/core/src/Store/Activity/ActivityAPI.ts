import { createPath } from '@core/API/createPath'
import { fetchInternalAuthorized } from '@core/API/fetchInternal'
import { ActiveDaysAPIResponseSchema } from './activitySchemas'
import type { CalendarDay } from './calendarDays'

export const ActivityAPI = {
  getActiveDays: (start_date: CalendarDay, end_date: CalendarDay) =>
    fetchInternalAuthorized({
      path: createPath('streaks', { start_date, end_date }),
      requestInit: { method: 'GET' },
      schema: ActiveDaysAPIResponseSchema,
    }),

  markCurrentDayStreakShown: () =>
    fetchInternalAuthorized({
      path: 'streaks/current_day_streak_shown',
      requestInit: { method: 'POST' },
    }),
}
