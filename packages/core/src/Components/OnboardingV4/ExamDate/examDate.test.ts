import { getDateOrder, getDateWheels, turnDateWheel } from './dateWheels'
import { getFirstExamDate } from './getFirstExamDate'

const day = (text: string) => new Date(`${text}T00:00`)

test.each([
  // today, selected, first year, first month, days
  ['2025-06-20', '2025-06-25', 2025, 5, [20, 30]],
  ['2025-06-20', '2025-07-01', 2025, 5, [1, 31]],
  ['2025-06-20', '2028-02-01', 2025, 0, [1, 29]],
  ['2025-12-31', '2025-12-31', 2025, 11, [31, 31]],
])('on %s with %s selected, no day before today is offered', (today, date, year, month, [first, last]) => {
  const { years, months, days } = getDateWheels(day(today), day(date))
  expect([years[0], years.length]).toEqual([year, 10])
  expect([months[0], months.at(-1)]).toEqual([month, 11])
  expect([days[0], days.at(-1)]).toEqual([first, last])
})

test.each([
  ['a shorter month', '2026-03-31', { month: 1 }, '2026-02-28'],
  ['a leap year', '2027-03-31', { month: 1, year: 2028 }, '2028-02-29'],
  ['this year, before today', '2026-01-05', { year: 2025 }, '2025-06-20'],
  ['this year, after today', '2026-08-05', { year: 2025 }, '2025-08-05'],
  ['this month', '2025-07-03', { month: 5 }, '2025-06-20'],
  ['another day', '2025-07-03', { day: 31 }, '2025-07-31'],
])('turning a wheel to %s selects the nearest date that is offered', (_, date, change, expected) => {
  expect(turnDateWheel(day('2025-06-20'), day(date), change)).toEqual(day(expected))
})

test.each([
  [undefined, '2025-07-20T15:00'],
  ['2025-06-19T00:00', '2025-07-20T15:00'],
  ['2025-06-20T00:00', '2025-06-20T00:00'],
  ['2026-01-01T00:00', '2026-01-01T00:00'],
])('after an earlier visit with %s the wheels start at %s', (stored, expected) => {
  expect(getFirstExamDate(stored, new Date('2025-06-20T15:00'))).toEqual(new Date(expected))
})

test.each([
  ['en', ['month', 'day', 'year']],
  ['de', ['day', 'month', 'year']],
  ['ja', ['year', 'month', 'day']],
])('the wheels have the order of a written date in "%s"', (locale, order) => {
  expect(getDateOrder(locale)).toEqual(order)
})
