import { translationTable } from '@core/Localisation/TranslationTable'
import * as Localization from 'expo-localization'
import { DateService } from './DateService'

const WEDNESDAY = new Date('2026-12-23T12:00:00')

test.each([
  [Localization.Weekday.SUNDAY, 20],
  [Localization.Weekday.MONDAY, 21],
  [Localization.Weekday.SATURDAY, 19],
])('where weeks start on day %i, this one started on the %i.', (firstWeekday, expected) => {
  jest.spyOn(Intl, 'Locale').mockImplementation(() => {
    throw new TypeError('The engine of phones has none')
  })
  jest.useFakeTimers({ now: WEDNESDAY })
  const [calendar] = Localization.getCalendars()
  jest.spyOn(Localization, 'getCalendars').mockReturnValue([{ ...calendar, firstWeekday }])
  expect(DateService.getCurrentWeekDates().map(date => date.getDate())).toEqual(
    Array.from({ length: 7 }, (_, day) => expected + day),
  )
})

test('a card that is due after the end of summer time comes on the day that its button has said', () => {
  const now = new Date('2026-10-24T09:00Z')
  jest.spyOn(now, 'getTimezoneOffset').mockReturnValue(-120)
  const inTenDays = new Date('2026-11-02T22:00Z')
  expect(DateService.getDiff(inTenDays, ['days'], now, true)).toEqual({ days: 10 })
})

test.each([
  ['en', 'Dec 23, 2026'],
  ['de', '23. Dez. 2026'],
  ['es', '23 de dic de 2026'],
  ['fr', '23 déc. 2026'],
  ['ja', '2026年12月23日'],
  ['pt', '23 de dez de 2026'],
])('a date in "%s" is "%s"', (language, expected) => {
  jest.spyOn(translationTable, 'getLocale').mockReturnValue(language)
  expect(DateService.getLocalizedDate(WEDNESDAY.getTime() / 1000)).toBe(expected)
})
