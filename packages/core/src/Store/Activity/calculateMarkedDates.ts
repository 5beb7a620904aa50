import type { ActiveDay } from './activitySchemas'
import { addCalendarDays, type CalendarDay } from './calendarDays'

/** The position of a day in its streak, and whether the user studied or used a freeze. */
export type DayStreakStatus = {
  position: 'start' | 'middle' | 'end' | 'single'
  type: 'streak' | 'freeze'
}

export type MarkedDates = Record<CalendarDay, DayStreakStatus>

function getPosition(hasPrevious: boolean, hasNext: boolean): DayStreakStatus['position'] {
  if (hasPrevious) return hasNext ? 'middle' : 'end'
  return hasNext ? 'start' : 'single'
}

/** The marks of the active days in the calendar. */
export function calculateMarkedDates(activeDays: readonly ActiveDay[]): MarkedDates {
  const dates = new Set(activeDays.map(({ date }) => date))
  return Object.fromEntries(
    activeDays.map(({ date, freeze }) => [
      date,
      {
        position: getPosition(dates.has(addCalendarDays(date, -1)), dates.has(addCalendarDays(date, 1))),
        type: freeze ? 'freeze' : 'streak',
      },
    ]),
  )
}
