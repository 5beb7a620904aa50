import { Minutes } from '@core/Config/Minutes'
import { getDeviceLanguage } from '@core/Localisation/getDeviceLanguage'
import type { Language } from '@core/Localisation/types'
import { locales } from '@core/Platform/Locales'
import dayjs, { type Dayjs } from 'dayjs'
import de from 'dayjs/locale/de'
import es from 'dayjs/locale/es'
import fr from 'dayjs/locale/fr'
import ja from 'dayjs/locale/ja'
import pt from 'dayjs/locale/pt'
import localizedFormat from 'dayjs/plugin/localizedFormat'

dayjs.extend(localizedFormat)

/** English is built in. */
const LOCALES: Readonly<Record<Language, ILocale | 'en'>> = { en: 'en', de, es, fr, ja, pt }

type DateUnit = 'years' | 'months' | 'days' | 'hours' | 'minutes' | 'seconds'

const getStartOfWeek = (): Dayjs => {
  const today = dayjs().startOf('day')
  return today.subtract((today.day() - locales.getFirstDayOfWeek() + 7) % 7, 'day')
}

/**
 * Uses today's UTC offset, like the service, which does not know future clock changes. With the day's own offset, a
 * card due after the end of summer time would seem to be due a day early.
 */
const getDayNumber = (date: Date, today: Date) =>
  Math.floor((date.getTime() / 60_000 - today.getTimezoneOffset()) / Minutes.InDay)

/** Calculates and formats all dates, in the device's time zone. */
export const DateService = {
  /** In unix seconds. */
  getDateUnix: (date = new Date()) => dayjs(date).unix(),
  getDate: (unixSeconds: number) => dayjs.unix(unixSeconds).toDate(),
  format: (pattern: string, date = new Date(), locale: string = 'en') =>
    dayjs(date).locale(locale).format(pattern),
  /** In the format of the app's language. */
  getLocalizedDate: (unixSeconds: number, withTime = false) =>
    dayjs
      .unix(unixSeconds)
      .locale(LOCALES[getDeviceLanguage()])
      .format(withTime ? 'lll' : 'll'),
  /** For example "23 Dec", "23. Dez." or "12月23日". */
  getDayAndMonth(date: Date) {
    const language = getDeviceLanguage()
    const locale = language === 'en' ? 'en-GB' : language
    return date.toLocaleDateString(locale, { day: 'numeric', month: 'short' })
  },

  addDays: (days: number, date = new Date()) => dayjs(date).add(days, 'day').toDate(),
  addMonths: (months: number, date: Date) => dayjs(date).add(months, 'month').toDate(),
  addMinutes: (minutes: number, date = new Date()) => dayjs(date).add(minutes, 'minute').toDate(),

  /** `date` minus `base` in whole units, larger ones first. `byCalendarDay` returns only days, and counts midnights. */
  getDiff(
    date: Date,
    units: DateUnit[] = ['years', 'months', 'hours'],
    base = new Date(),
    byCalendarDay = false,
  ): Partial<Record<DateUnit, number>> {
    if (byCalendarDay) return { days: getDayNumber(date, base) - getDayNumber(base, base) }
    let rest = dayjs(base)
    const result: Partial<Record<DateUnit, number>> = {}
    for (const unit of units) {
      const difference = dayjs(date).diff(rest, unit)
      result[unit] = difference
      rest = rest.add(difference, unit)
    }
    return result
  },

  isToday: (date: Date) => dayjs(date).isSame(dayjs(), 'day'),
  isNextDay: (date: Date) => dayjs(date).isSame(dayjs().add(1, 'day'), 'day'),
  /** 0 means Sunday. */
  getFirstDayOfWeek: () => locales.getFirstDayOfWeek(),
  getStartOfWeek: () => getStartOfWeek().toDate(),
  getStartOfNextDay: () => dayjs().add(1, 'day').startOf('day').toDate(),
  getFirstDayOfMonth: (date: Date) => dayjs(date).startOf('month').toDate(),
  getLastDayOfMonth: (date: Date) => dayjs(date).endOf('month').toDate(),
  getHourOfDay: () => dayjs().hour(),
  /** In English, for analytics. */
  getDayOfWeek: () => dayjs().locale('en').format('dddd'),
  getCurrentYearAndMonth: () => ({ currentYear: dayjs().year(), currentMonth: dayjs().month() + 1 }),
  getCurrentWeekDates: () => Array.from({ length: 7 }, (_, day) => getStartOfWeek().add(day, 'day').toDate()),
}
