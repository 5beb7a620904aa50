import { formatNextReviewTime } from './formatNextReviewTime'

/** In the year before a leap day. */
const NOON = new Date(2027, 2, 10, 12)
const inDays = (days: number, hour = 12) => new Date(2027, 2, 10 + days, hour).getTime() / 1000

beforeAll(() => jest.useFakeTimers({ now: NOON }))
afterAll(() => jest.useRealTimers())

it.each([
  [-30, 12, 'Today'],
  [0, 23, 'Today'],
  [1, 0, 'Tomorrow'],
  [1, 23, 'Tomorrow'],
  [2, 1, 'In 2 days'],
  [10, 12, 'In 10 days'],
  [31, 1, 'In a month'],
  [40, 12, 'In a month'],
  [70, 12, 'In 2 months'],
  [365, 1, 'In 1 year'],
  [400, 12, 'In 1 year'],
])('%i days later at %i: %s', (days, hour, text) => {
  expect(formatNextReviewTime(inDays(days, hour))).toBe(text)
})
