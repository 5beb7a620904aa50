import { DateService } from '@core/Services/Dates/DateService'

/** A day of the calendar, "YYYY-MM-DD", whatever the time zone. Texts compare as the days do. */
export type CalendarDay = string

/** Both days inclusive. */
export type DateRange = { startDate: CalendarDay; endDate: CalendarDay }

const MILLISECONDS_A_DAY = 86_400_000

const fromUTC = (milliseconds: number): CalendarDay => new Date(milliseconds).toISOString().slice(0, 10)

/** The day that a moment falls on for the user. */
export const getCalendarDay = (moment = new Date()): CalendarDay => DateService.format('YYYY-MM-DD', moment)

export const addCalendarDays = (day: CalendarDay, count: number) =>
  fromUTC(Date.parse(day) + count * MILLISECONDS_A_DAY)

/** The first day of the day's month, or of one some months away. */
export function getMonthStart(day: CalendarDay, monthsAway = 0): CalendarDay {
  const date = new Date(day)
  return fromUTC(Date.UTC(date.getUTCFullYear(), date.getUTCMonth() + monthsAway, 1))
}

/** 0 is Sunday. */
export const getWeekday = (day: CalendarDay) => new Date(day).getUTCDay()

export const checkIsInRange = (day: CalendarDay, { startDate, endDate }: DateRange) =>
  startDate <= day && day <= endDate

/** The day's month and the two before it. */
export const getWindowOfMonth = (day: CalendarDay): DateRange => ({
  startDate: getMonthStart(day, -2),
  endDate: addCalendarDays(getMonthStart(day, 1), -1),
})
