import { calculateMarkedDates } from './calculateMarkedDates'
import { addCalendarDays } from './calendarDays'

const MARKS = { '(': 'start', '=': 'middle', ')': 'end', o: 'single' } as const

/** A letter for each day: "x" studied, "f" covered by a freeze, "-" neither. */
test.each([
  ['in a month', '2026-06-03', 'xxf-x', '(=) o'],
  ['over the end of a year', '2026-12-30', 'xxxx', '(==)'],
  ['from February to March', '2027-02-27', 'xxx', '(=)'],
  ['a leap day apart', '2028-02-28', 'x-x', 'o o'],
  ['a freeze between', '2026-10-24', 'xfx', '(=)'],
  ['freezes alone', '2026-03-28', 'ff-f', '() o'],
])('the marks of a streak: %s', (_name, start, days, positions) => {
  const activeDays = [...days].flatMap((letter, index) =>
    letter === '-' ? [] : [{ date: addCalendarDays(start, index), freeze: letter === 'f' }],
  )
  const expected = activeDays.map(({ date, freeze }) => {
    const mark = positions[(Date.parse(date) - Date.parse(start)) / 86_400_000]
    const position = Object.entries(MARKS).find(([letter]) => letter === mark)?.[1]
    return [date, { position, type: freeze ? 'freeze' : 'streak' }]
  })
  expect(calculateMarkedDates(activeDays)).toEqual(Object.fromEntries(expected))
})
