import { keepDigits, readNumber } from './digits'

test('the wide digits of a Japanese keyboard stay as they are typed, and count', () => {
  const typed = keepDigits('１,２00 枚')
  expect(typed).toBe('１２00')
  expect(readNumber(typed)).toBe(1200)
})
