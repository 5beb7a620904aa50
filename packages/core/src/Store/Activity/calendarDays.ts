import { DefaultHeaderKey, getDefaultHeaders } from '@core/API/DefaultHeaders'
import { Seconds } from '@core/Config/Seconds'
import { DateService } from '@core/Services/Dates/DateService'

/** A calendar day, "YYYY-MM-DD", independent of time zones. Strings sort like the days. */
export type CalendarDay = string

/** Both days are included. */
export type DateRange = { startDate: CalendarDay; endDate: CalendarDay }

const DAY = Seconds.calculate(Seconds.InDay)

const fromUTC = (milliseconds: number): CalendarDay => new Date(milliseconds).toISOString().slice(0, 10)

/** The user's calendar day at a given time. */
export const getCalendarDay = (moment = new Date()): CalendarDay => DateService.format('YYYY-MM-DD', moment)

const getRequestDay = (time: string | undefined) => getCalendarDay(DateService.getDate(Number(time)))

/** Whether a note or a grade is from today. `madeAt` is the time that its request tells the service. */
export const checkIsFromToday = (madeAt: string) =>
  getRequestDay(madeAt) === getRequestDay(getDefaultHeaders()[DefaultHeaderKey.currentTime])

export const addCalendarDays = (day: CalendarDay, count: number) => fromUTC(Date.parse(day) + count * DAY)

/** The first day of the month that is `monthsAway` months from the day's own. */
export function getMonthStart(day: CalendarDay, monthsAway = 0): CalendarDay {
  const date = new Date(day)
  return fromUTC(Date.UTC(date.getUTCFullYear(), date.getUTCMonth() + monthsAway, 1))
}

/** 0 means Sunday. */
export const getWeekday = (day: CalendarDay) => new Date(day).getUTCDay()

export const checkIsInRange = (day: CalendarDay, { startDate, endDate }: DateRange) =>
  startDate <= day && day <= endDate

/** The day's month and the two months before it. */
export const getWindowOfMonth = (day: CalendarDay): DateRange => ({
  startDate: getMonthStart(day, -2),
  endDate: addCalendarDays(getMonthStart(day, 1), -1),
})
