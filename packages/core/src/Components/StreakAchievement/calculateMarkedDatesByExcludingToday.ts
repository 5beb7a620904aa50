import type { DayStreakStatus, MarkedDates } from '@core/Store/Activity/calculateMarkedDates'
import { addCalendarDays, type CalendarDay } from '@core/Store/Activity/calendarDays'

const POSITION_BEFORE_GAP = {
  start: 'single',
  middle: 'end',
  end: 'end',
  single: 'single',
} as const satisfies Record<DayStreakStatus['position'], DayStreakStatus['position']>

/** The marks as they were before today's goal was reached. */
export function calculateMarkedDatesByExcludingToday(
  markedDates: MarkedDates,
  today: CalendarDay,
): MarkedDates {
  const { [today]: _, ...others } = markedDates
  const yesterday = addCalendarDays(today, -1)
  const status = others[yesterday]
  if (!status) return others
  return { ...others, [yesterday]: { ...status, position: POSITION_BEFORE_GAP[status.position] } }
}
