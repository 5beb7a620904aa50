import {
  getFormattedDuration,
  getFormattedInterval,
  getNextReviewTitle,
  nextReviewAtFormatter,
} from './formatMetadata'

const HOUR = 60
const DAY = 24 * HOUR
const SECONDS_A_DAY = 86_400
const NOON = new Date(2026, 11, 31, 12).getTime() / 1000

it.each<[format: (value: number) => string, value: number, expected: string]>([
  [getFormattedInterval, 59, '59 minutes'],
  [getFormattedInterval, 100, '1.7 hours'],
  [getFormattedInterval, DAY - 1, '24 hours'],
  [getFormattedInterval, 7 * DAY - 1, '7 days'],
  [getFormattedInterval, 30 * DAY - 1, '4.3 weeks'],
  [getFormattedInterval, 365 * DAY - 1, '12.2 months'],
  [getFormattedInterval, 365 * DAY, '1 year'],
  [nextReviewAtFormatter, 60, 'in <1 minute'],
  [nextReviewAtFormatter, 61, 'in 2 minutes'],
  [nextReviewAtFormatter, 3599, 'in 60 minutes'],
  [nextReviewAtFormatter, 29 * SECONDS_A_DAY, 'in 29 days'],
  [nextReviewAtFormatter, 364 * SECONDS_A_DAY, 'in 12 months'],
  [getFormattedDuration, 999, '0 seconds'],
  [getFormattedDuration, 60_000, '1 min 0 sec'],
  [getFormattedDuration, 3_725_000, '62 min 5 sec'],
  [value => getNextReviewTitle(value, 1000), 0, '-'],
  [value => getNextReviewTitle(value, 1000), 1000, 'Today'],
  [value => getNextReviewTitle(value, 1000), 1001, 'in <1 minute'],
  [value => getNextReviewTitle(value, NOON), NOON + 0.5 * SECONDS_A_DAY, 'in 12 hours'],
  [value => getNextReviewTitle(value, NOON), NOON + 3.5 * SECONDS_A_DAY, 'in 4 days'],
])('%p of %i: %s', (format, value, expected) => {
  expect(format(value)).toBe(expected)
})
