import { clamp } from '@core/Utils/clamp'

const YEARS = 10

const range = (first: number, last: number) =>
  Array.from({ length: last - first + 1 }, (_, place) => first + place)

const getLastDay = (year: number, month: number) => new Date(year, month + 1, 0).getDate()

type Parts = { year: number; month: number; day: number }

const split = (date: Date): Parts => ({
  year: date.getFullYear(),
  month: date.getMonth(),
  day: date.getDate(),
})

/** The order in which people write a date. `Intl` can't tell it in every language on iPhones. */
export function getDateOrder(locale: string): (keyof Parts)[] {
  if (locale.startsWith('ja')) return ['year', 'month', 'day']
  return /^en(-(US|CA))?$/.test(locale) ? ['month', 'day', 'year'] : ['day', 'month', 'year']
}

/** The first month and day that are not in the past. */
const getFirstMonth = (today: Parts, year: number) => (year === today.year ? today.month : 0)
const getFirstDay = (today: Parts, year: number, month: number) =>
  year === today.year && month === today.month ? today.day : 1

/** The options of each wheel while `date` is selected. Months start at 0. */
export function getDateWheels(todayDate: Date, date: Date) {
  const today = split(todayDate)
  const { year, month } = split(date)
  return {
    years: range(today.year, today.year + YEARS - 1),
    months: range(getFirstMonth(today, year), 11),
    days: range(getFirstDay(today, year, month), getLastDay(year, month)),
  }
}

/** The date after a wheel was turned. The other wheels move if their value is no longer offered. */
export function turnDateWheel(todayDate: Date, date: Date, change: Partial<Parts>): Date {
  const today = split(todayDate)
  const { year, month, day } = { ...split(date), ...change }
  const allowedMonth = Math.max(month, getFirstMonth(today, year))
  const firstDay = getFirstDay(today, year, allowedMonth)
  const allowedDay = clamp(day, firstDay, getLastDay(year, allowedMonth))
  return new Date(year, allowedMonth, allowedDay)
}
