import { Minutes } from '@core/Config/Minutes'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { readNumber } from '@core/Utils/digits'

/** The learning steps as the service stores them: whole minutes separated by spaces, such as "1 15". */
export type StepsText = string

const { InHour: HOUR, InDay: DAY } = Minutes

export const parseSteps = (steps: StepsText): number[] =>
  steps
    .split(/\s+/)
    .map(Number)
    .filter(minutes => Number.isInteger(minutes) && minutes > 0)

/** Changes the step at the position, or adds one at the end. A step of 0 minutes is removed. */
export function setStep(steps: StepsText, minutes: number, index?: number): StepsText {
  const all = parseSteps(steps)
  all[index ?? all.length] = minutes
  return all.filter(step => step > 0).join(' ')
}

export const removeStep = (steps: StepsText, index: number): StepsText => setStep(steps, 0, index)

/** The texts of a duration's three fields. An empty field means 0. */
export type DurationTexts = Record<'days' | 'hours' | 'minutes', string>

export const NO_DURATION: DurationTexts = { days: '', hours: '', minutes: '' }

const splitMinutes = (minutes: number) => ({
  days: Math.floor(minutes / DAY),
  hours: Math.floor((minutes % DAY) / HOUR),
  minutes: minutes % HOUR,
})

export function parseDurationToDaysHoursMinutes(duration: number): DurationTexts {
  const { days, hours, minutes } = splitMinutes(duration)
  const toText = (part: number) => (part > 0 ? `${part}` : '')
  return { days: toText(days), hours: toText(hours), minutes: toText(minutes) }
}

/** The fields are added without limits: 90 minutes are an hour and a half. */
export const toMinutes = ({ days, hours, minutes }: DurationTexts): number =>
  readNumber(days) * DAY + readNumber(hours) * HOUR + readNumber(minutes)

/** For example "1 day 2 hours". */
export function formatMinutesToDuration(duration: number): string {
  const { days, hours, minutes } = splitMinutes(duration)
  const phrases = [
    days > 0 && CoreI18n.t('Review_duration_days', { count: days }),
    hours > 0 && CoreI18n.t('Review_duration_hours', { count: hours }),
    (minutes > 0 || duration < HOUR) && CoreI18n.t('Review_duration_minutes', { count: minutes }),
  ]
  return phrases.filter(Boolean).join(' ')
}
