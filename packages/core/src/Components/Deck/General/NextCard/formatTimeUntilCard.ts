import { Seconds } from '@core/Config/Seconds'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { DateService } from '@core/Services/Dates/DateService'

/**
 * Whole units, rounded down: "2 hours" for two and a half. Days change at midnight, as in the list of notes. Both times
 * are unix seconds.
 */
export function formatTimeUntilCard(time: number, now: number): string {
  const seconds = time - now
  if (seconds < Seconds.InMinute) return CoreI18n.t('DeckInfo_General_TimeUntilNextCard_lessThanMinute')
  if (seconds < Seconds.InHour) {
    const value = Math.floor(seconds / Seconds.InMinute)
    return `${value} ${CoreI18n.t('DeckInfo_General_TimeUntilNextCard_minutesLabel', { value })}`
  }
  if (seconds < Seconds.InDay) {
    const value = Math.floor(seconds / Seconds.InHour)
    return `${value} ${CoreI18n.t('DeckInfo_General_TimeUntilNextCard_hoursLabel', { value })}`
  }
  const { days: value = 1 } = DateService.getDiff(
    DateService.getDate(time),
    ['days'],
    DateService.getDate(now),
    true,
  )
  return `${value} ${CoreI18n.t('DeckInfo_General_TimeUntilNextCard_daysLabel', { value })}`
}
