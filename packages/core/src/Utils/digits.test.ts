import { keepDigits, readNumber } from './digits'

test.each([
  ['Japanese', '１,２00 枚', '１２00', 1200],
  ['Persian', '۳۹ روز', '۳۹', 39],
  ['Bengali', '৪০', '৪০', 40],
])('the digits of a %s keyboard stay as they are typed, and count', (_, text, typed, number) => {
  expect(keepDigits(text)).toBe(typed)
  expect(readNumber(typed)).toBe(number)
})
