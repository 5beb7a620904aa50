import { Seconds } from '@core/Config/Seconds'
import { CoreI18n } from '@core/Localisation/CoreI18n'

/** Whole units, rounded down: "2 hours" for two hours and a half. */
export function formatTimeUntilCard(seconds: number): string {
  if (seconds < Seconds.InMinute) return CoreI18n.t('DeckInfo_General_TimeUntilNextCard_lessThanMinute')
  if (seconds < Seconds.InHour) {
    const value = Math.floor(seconds / Seconds.InMinute)
    return `${value} ${CoreI18n.t('DeckInfo_General_TimeUntilNextCard_minutesLabel', { value })}`
  }
  if (seconds < Seconds.InDay) {
    const value = Math.floor(seconds / Seconds.InHour)
    return `${value} ${CoreI18n.t('DeckInfo_General_TimeUntilNextCard_hoursLabel', { value })}`
  }
  const value = Math.floor(seconds / Seconds.InDay)
  return `${value} ${CoreI18n.t('DeckInfo_General_TimeUntilNextCard_daysLabel', { value })}`
}
