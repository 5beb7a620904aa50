import { DateService } from '@core/Services/Dates/DateService'

/** The start of a year's review, at midnight by the device's clock. */
export const getReviewStart = (year: number) => DateService.getDateUnix(new Date(year, 11, 15))

/** The year under review: the current one from 15 December on, otherwise the last one. */
export function getReviewedYear() {
  const now = DateService.getDateUnix()
  const year = DateService.getDate(now).getFullYear()
  return now < getReviewStart(year) ? year - 1 : year
}
