import { getCalendars, getLocales, Weekday } from 'expo-localization'
import type { Locales } from './types'

export const locales: Locales = {
  getPreferred: () => getLocales().map(({ languageTag }) => languageTag),
  getFirstDayOfWeek: () => (getCalendars()[0].firstWeekday ?? Weekday.MONDAY) - Weekday.SUNDAY,
  getTimeZone: () => getCalendars()[0].timeZone,
  kept: null,
}
