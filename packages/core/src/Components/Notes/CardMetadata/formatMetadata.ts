import { Seconds } from '@core/Config/Seconds'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { LearningState } from '@core/Models/LearningState'
import { DateService } from '@core/Services/Dates/DateService'

/** In seconds, largest first. There are no weeks, since "in 21 days" is more exact than "in 3 weeks". */
const REMAINING_UNITS = [
  [Seconds.InYear, 'CardMetadata_NextReviewAt_year'],
  [Seconds.InMonth, 'CardMetadata_NextReviewAt_month'],
  [Seconds.InDay, 'CardMetadata_NextReviewAt_days'],
  [Seconds.InHour, 'CardMetadata_NextReviewAt_hours'],
] as const

const INTERVAL_UNITS = [
  [Seconds.InYear, 'Common_Years'],
  [Seconds.InMonth, 'Common_Months'],
  [Seconds.InWeek, 'Common_Weeks'],
  [Seconds.InDay, 'Common_Days'],
  [Seconds.InHour, 'Common_Hours'],
] as const

const STATUS_TITLE_KEYS = {
  [LearningState.gotIt]: 'CardMetadata_Status_gotIt',
  [LearningState.learning]: 'CardMetadata_Status_learning',
  [LearningState.notQuite]: 'CardMetadata_Status_notQuite',
  [LearningState.new]: 'CardMetadata_Status_notStudied',
  [LearningState.graduated]: 'CardMetadata_Status_mastered',
  [LearningState.again]: 'Learning_Buttons_Again',
  [LearningState.easy]: 'Learning_Buttons_Easy',
  [LearningState.hard]: 'Learning_Buttons_Hard',
  [LearningState.good]: 'Learning_Buttons_Good',
} as const

export const getStatusTitle = (state: LearningState, isFrozen: boolean) =>
  CoreI18n.t(isFrozen ? 'CardMetadata_Status_Frozen' : STATUS_TITLE_KEYS[state])

export function getFormattedDuration(milliseconds: number): string {
  const seconds = Math.floor(milliseconds / 1000)
  if (seconds < Seconds.InMinute) return CoreI18n.t('Common_Seconds', { count: seconds })
  return CoreI18n.t('CardMetadata_ReviewHistory_time_MinSec', {
    min: Math.floor(seconds / Seconds.InMinute),
    sec: seconds % Seconds.InMinute,
  })
}

export function getFormattedInterval(minutes: number): string {
  const seconds = minutes * Seconds.InMinute
  const [unit, key] = INTERVAL_UNITS.find(([length]) => seconds >= length) ?? []
  if (!unit || !key) return CoreI18n.t('Common_Minutes', { count: minutes })
  return CoreI18n.t(key, { count: Math.round((seconds / unit) * 10) / 10 })
}

export function nextReviewAtFormatter(remainingSeconds: number): string {
  const [unit, key] = REMAINING_UNITS.find(([length]) => remainingSeconds >= length) ?? []
  if (unit && key) return CoreI18n.t(key, { count: Math.floor(remainingSeconds / unit) })
  return CoreI18n.t('CardMetadata_NextReviewAt_minutes', {
    count: Math.ceil(remainingSeconds / Seconds.InMinute),
  })
}

/** Overdue cards count as due today. Days change at midnight, as in the list of notes. */
export function getNextReviewTitle(nextReviewAt: number | null, now = DateService.getDateUnix()): string {
  if (!nextReviewAt) return '-'
  const remainingSeconds = nextReviewAt - now
  if (remainingSeconds <= 0) return CoreI18n.t('DeckNoteCell_TodayTag')
  if (remainingSeconds < Seconds.InDay) return nextReviewAtFormatter(remainingSeconds)
  const [date, today] = [DateService.getDate(nextReviewAt), DateService.getDate(now)]
  const { days = 1 } = DateService.getDiff(date, ['days'], today, true)
  return nextReviewAtFormatter(days * Seconds.InDay)
}
