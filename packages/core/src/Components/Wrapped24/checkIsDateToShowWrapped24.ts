import { DateService } from '@core/Services/Dates/DateService'

const FIRST_DAY = new Date(2024, 11, 15)
const END = new Date(2025, 0, 15)

/** For the month around the turn of the year, by the device's clock. */
export function checkIsDateToShowWrapped24() {
  const now = DateService.getDateUnix()
  return DateService.getDateUnix(FIRST_DAY) <= now && now <= DateService.getDateUnix(END)
}
