import { DateService } from '@core/Services/Dates/DateService'
import { getReviewedYear } from '@core/Store/Auth/getReviewedYear'

/** True in the month around the turn of the year, by the device's clock. */
export const checkIsDateToShowWrapped24 = () =>
  DateService.getDateUnix() <= DateService.getDateUnix(new Date(getReviewedYear() + 1, 0, 15))
