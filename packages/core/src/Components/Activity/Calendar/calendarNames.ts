import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { CalendarDay } from '@core/Store/Activity/calendarDays'

const MONTHS = [
  'Calendar_Month_January',
  'Calendar_Month_February',
  'Calendar_Month_March',
  'Calendar_Month_April',
  'Calendar_Month_May',
  'Calendar_Month_June',
  'Calendar_Month_July',
  'Calendar_Month_August',
  'Calendar_Month_September',
  'Calendar_Month_October',
  'Calendar_Month_November',
  'Calendar_Month_December',
] as const

const WEEKDAYS = [
  'Calendar_WeekdayShort_Sunday',
  'Calendar_WeekdayShort_Monday',
  'Calendar_WeekdayShort_Tuesday',
  'Calendar_WeekdayShort_Wednesday',
  'Calendar_WeekdayShort_Thursday',
  'Calendar_WeekdayShort_Friday',
  'Calendar_WeekdayShort_Saturday',
] as const

/** Such as "May 2026". */
export function getMonthTitle(day: CalendarDay): string {
  const [year = '', month] = day.split('-')
  const key = MONTHS[Number(month) - 1]
  return key ? CoreI18n.t('Calendar_MonthOfYear', { month: CoreI18n.t(key), year }) : year
}

export const getWeekdayNames = (firstWeekday: number): string[] =>
  [...WEEKDAYS.slice(firstWeekday), ...WEEKDAYS.slice(0, firstWeekday)].map(key => CoreI18n.t(key))
