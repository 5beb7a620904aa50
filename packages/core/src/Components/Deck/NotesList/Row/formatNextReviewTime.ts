import { CoreI18n } from '@core/Localisation/CoreI18n'
import { DateService } from '@core/Services/Dates/DateService'

/** When a note is due again, in the largest whole unit. Days change at midnight. */
export function formatNextReviewTime(nextReviewAt: number): string {
  const date = DateService.getDate(nextReviewAt)
  const { years = 0, months = 0 } = DateService.getDiff(date, ['years', 'months'])
  if (years > 0) return CoreI18n.t('DeckNoteCell_YearsUntilTag', { years })
  if (months > 0) return CoreI18n.t('DeckNoteCell_MonthsUntilTag', { months })

  const { days = 0 } = DateService.getDiff(date, ['days'], new Date(), true)
  if (days >= 2) return CoreI18n.t('DeckNoteCell_DaysUntilTag', { days })
  return CoreI18n.t(days === 1 ? 'DeckNoteCell_TomorrowTag' : 'DeckNoteCell_TodayTag')
}
