import { CoreI18n } from '@core/Localisation/CoreI18n'
import { DateService } from '@core/Services/Dates/DateService'

/** When a note is due again, in the largest whole unit. All of them change at midnight, when notes fall due. */
export function formatNextReviewTime(nextReviewAt: number): string {
  const now = new Date()
  const { days = 0 } = DateService.getDiff(DateService.getDate(nextReviewAt), ['days'], now, true)
  const { months = 0 } = DateService.getDiff(DateService.addDays(days, now), ['months'], now)
  // Decks allow intervals of up to 365 days, if not set otherwise. With a leap day between, that is no whole year.
  const years = Math.floor(days / 365)
  if (years > 0) return CoreI18n.t('DeckNoteCell_YearsUntilTag', { years })
  if (months > 0) return CoreI18n.t('DeckNoteCell_MonthsUntilTag', { months })
  if (days >= 2) return CoreI18n.t('DeckNoteCell_DaysUntilTag', { days })
  return CoreI18n.t(days === 1 ? 'DeckNoteCell_TomorrowTag' : 'DeckNoteCell_TodayTag')
}
