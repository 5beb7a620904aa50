import { DateService } from '@core/Services/Dates/DateService'

/** The first midnight, by the device's clock, at which a year is reviewed. */
export const getReviewStart = (year: number) => DateService.getDateUnix(new Date(year, 11, 15))

/** The year that ends: from 15 December on the current one, before that the last. */
export function getReviewedYear() {
  const now = DateService.getDateUnix()
  const year = DateService.getDate(now).getFullYear()
  return now < getReviewStart(year) ? year - 1 : year
}
