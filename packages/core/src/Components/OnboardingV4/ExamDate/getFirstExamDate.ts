import { DateService } from '@core/Services/Dates/DateService'

const DEFAULT_DAYS_AHEAD = 30

/** The exam date from an earlier visit, unless it has passed. */
export function getFirstExamDate(stored: Date | string | undefined, now = new Date()): Date {
  const today = new Date(now.getFullYear(), now.getMonth(), now.getDate())
  const date = stored && new Date(stored)
  return date && date >= today ? date : DateService.addDays(DEFAULT_DAYS_AHEAD, now)
}
