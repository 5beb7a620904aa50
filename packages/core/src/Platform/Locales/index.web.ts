import type { Locales } from './types'

const MONDAY = 1
const SUNDAY = 0

/** The first day of the week is a field in some browsers, a method in others, and missing in the rest. */
function getFirstDayOfWeek(): number {
  const locale = new Intl.Locale(Intl.DateTimeFormat().resolvedOptions().locale)
  const getWeekInfo: unknown = Reflect.get(locale, 'getWeekInfo')
  const info: unknown =
    typeof getWeekInfo === 'function' ? getWeekInfo.call(locale) : Reflect.get(locale, 'weekInfo')
  const firstDay = typeof info === 'object' && info !== null ? Reflect.get(info, 'firstDay') : undefined
  if (typeof firstDay === 'number') return firstDay % 7
  return locale.region === 'US' || locale.region === 'JP' || locale.region === 'BR' ? SUNDAY : MONDAY
}

export const locales: Locales = {
  getPreferred: () => navigator.languages,
  getFirstDayOfWeek,
  getTimeZone: () => undefined,
  // Functions, since browsers that block storage throw at the first access.
  kept: {
    getItem: key => window.localStorage.getItem(key),
    setItem: (key, value) => window.localStorage.setItem(key, value),
  },
}
