// Plain dates instead of `DateService`: the first screen loads this file with the account's requests.

/** The start of a year's review, at midnight by the device's clock. */
export const getReviewStart = (year: number) => new Date(year, 11, 15).getTime() / 1000

/** The year under review: the current one from 15 December on, otherwise the last one. */
export function getReviewedYear() {
  const year = new Date().getFullYear()
  return Date.now() / 1000 < getReviewStart(year) ? year - 1 : year
}
