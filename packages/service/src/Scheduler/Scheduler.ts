import { getDayStart } from './Day.ts'
import { formatInterval } from './formatInterval.ts'

/**
 * When a card comes back. Plain functions of their arguments: the same card and the same answers always give
 * the same schedule, and the times under the answer buttons come from the very function that applies an answer.
 */

type RepetitionGrade = 'again' | 'hard' | 'good' | 'easy'
type SpeedGrade = 'study_again' | 'got_it'
export type Grade = RepetitionGrade | SpeedGrade

type RepetitionState = 'new' | 'learning' | 'graduated'
type SpeedState = 'new' | 'study_again' | 'got_it'
export type ProgressState = RepetitionState | SpeedState

export interface SchedulerSettings {
  /** Waiting times of the learning phase in minutes, in the order in which a card goes through them. */
  steps: readonly number[]
  easyBonusPercent: number
  intervalModifierPercent: number
  maxIntervalMinutes: number
}

export interface Schedule {
  state: ProgressState
  /** Position in the learning steps; 0 outside the learning phase. */
  step: number
  intervalMinutes: number | null
  easePercent: number | null
  /** Unix seconds. */
  nextReviewAt: number | null
  reviewCount: number
}

interface ReviewMoment {
  /** Unix seconds. */
  now: number
  /** Minutes from local time to UTC: -120 in UTC+2. */
  timezoneOffset: number
  /** Fixed for a card: spreads cards that were learned together, so that they do not all come back on one day. */
  seed: number
}

export interface AnswerButton {
  type: Grade
  repeat: string
}

export const NEW_SCHEDULE: Schedule = {
  state: 'new',
  step: 0,
  intervalMinutes: null,
  easePercent: null,
  nextReviewAt: null,
  reviewCount: 0,
}

export const REPETITION_GRADES: readonly RepetitionGrade[] = ['again', 'hard', 'good', 'easy']
export const SPEED_GRADES: readonly SpeedGrade[] = ['study_again', 'got_it']

const DAY = 24 * 60
const HOUR = 60 * 60
/** In seconds. Users who study past midnight would otherwise be asked tomorrow's cards right after learning them. */
const SHORTEST_NIGHT = 4 * HOUR
export const INITIAL_EASE = 250
export const LOWEST_EASE = 130
const EASE_CHANGE = { again: -20, hard: -15, good: 0, easy: 15 }
const HARD_FACTOR = 1.2
const FIRST_DAYS = { good: 1, easy: 4 }
const SPREAD = 0.05
/** A forgotten card comes back today, also in a deck whose learning steps were all removed. */
const STEP_WITHOUT_STEPS = 10

/** Also accepts states: in speed learning, the last grade of a card is its state. */
export const isSpeedGrade = (grade: Grade | ProgressState): grade is SpeedGrade =>
  grade === 'study_again' || grade === 'got_it'

/** On a full hour, so that the cards of an evening come back together, and not one by one while their user studies. */
const getNightEnd = (now: number) => Math.ceil((now + SHORTEST_NIGHT) / HOUR) * HOUR

export function applyAnswer(
  schedule: Schedule,
  grade: Grade,
  settings: SchedulerSettings,
  moment: ReviewMoment,
): Schedule {
  const reviewCount = schedule.reviewCount + 1
  if (isSpeedGrade(grade)) return { ...NEW_SCHEDULE, state: grade, reviewCount }

  const next = getNextPhase(schedule, grade, settings, moment.seed)
  const dueAt = moment.now + next.intervalMinutes * 60
  return {
    ...next,
    reviewCount,
    // Days are calendar days, also in learning steps: what comes back tomorrow can be studied tomorrow morning.
    nextReviewAt:
      next.intervalMinutes >= DAY
        ? Math.max(getDayStart(dueAt, moment.timezoneOffset), getNightEnd(moment.now))
        : dueAt,
  }
}

export function getAnswerButtons(
  schedule: Schedule,
  settings: SchedulerSettings,
  seed: number,
  isSpeedLearning: boolean,
  language?: string,
): AnswerButton[] {
  if (isSpeedLearning) return SPEED_GRADES.map(type => ({ type, repeat: '' }))
  return REPETITION_GRADES.map(type => ({
    type,
    repeat: formatInterval(getNextPhase(schedule, type, settings, seed).intervalMinutes, language),
  }))
}

interface Phase {
  state: RepetitionState
  step: number
  intervalMinutes: number
  easePercent: number
}

function getNextPhase(
  schedule: Schedule,
  grade: RepetitionGrade,
  settings: SchedulerSettings,
  seed: number,
): Phase {
  const ease = schedule.easePercent ?? INITIAL_EASE
  if (schedule.state !== 'graduated') return getPhaseAfterStep(schedule.step, ease, grade, settings)

  const easePercent = Math.max(LOWEST_EASE, ease + EASE_CHANGE[grade])
  if (grade === 'again') return learn(0, getStep(settings, 0), easePercent)

  const days = getGraduatedDays(schedule, ease, settings, seed)
  return graduate(days[grade], easePercent, settings)
}

function getPhaseAfterStep(
  step: number,
  ease: number,
  grade: RepetitionGrade,
  settings: SchedulerSettings,
): Phase {
  const { steps } = settings
  const lastStep = Math.max(0, steps.length - 1)
  // Steps can last days, and Good must not come back before Hard.
  const lastHardDays = Math.ceil(getHardStep(lastStep, settings) / DAY)
  const goodDays = Math.max(toModifiedDays(FIRST_DAYS.good, settings), lastHardDays)
  switch (grade) {
    case 'again':
      return learn(0, getStep(settings, 0), ease)
    case 'hard':
      return learn(Math.min(step, lastStep), getHardStep(step, settings), ease)
    case 'good':
      return step + 1 < steps.length
        ? learn(step + 1, getStep(settings, step + 1), ease)
        : graduate(goodDays, ease, settings)
    case 'easy':
      return graduate(Math.max(toModifiedDays(FIRST_DAYS.easy, settings), goodDays + 1), ease, settings)
  }
}

const learn = (step: number, intervalMinutes: number, easePercent: number): Phase => ({
  state: 'learning',
  step,
  intervalMinutes,
  easePercent,
})

const graduate = (days: number, easePercent: number, settings: SchedulerSettings): Phase => ({
  state: 'graduated',
  step: 0,
  intervalMinutes: Math.min(days, getMaxDays(settings)) * DAY,
  easePercent,
})

const getStep = ({ steps }: SchedulerSettings, step: number) =>
  steps[Math.min(step, steps.length - 1)] ?? STEP_WITHOUT_STEPS

/** Hard repeats the step; on the first one it lies between Again and Good, or it would equal Again. */
function getHardStep(step: number, settings: SchedulerSettings) {
  const current = getStep(settings, step)
  if (step > 0) return current
  return Math.max(current, Math.ceil((current + (settings.steps[1] ?? current * 2)) / 2))
}

function getGraduatedDays(schedule: Schedule, ease: number, settings: SchedulerSettings, seed: number) {
  const current = Math.max(1, (schedule.intervalMinutes ?? DAY) / DAY)
  const spread = 1 + SPREAD * getSpread(seed, schedule.reviewCount)
  const toDays = (factor: number) => toModifiedDays(current * factor * spread, settings)
  const hard = toDays(HARD_FACTOR)
  const good = Math.max(toDays(ease / 100), hard + 1)
  const easy = Math.max(toDays((ease / 100) * (settings.easyBonusPercent / 100)), good + 1)
  return { hard, good, easy }
}

const toModifiedDays = (days: number, { intervalModifierPercent }: SchedulerSettings) =>
  Math.max(1, Math.round((days * intervalModifierPercent) / 100))

const getMaxDays = ({ maxIntervalMinutes }: SchedulerSettings) =>
  Math.max(1, Math.floor(maxIntervalMinutes / DAY))

/** A number from -1 to 1, spread evenly over cards and over the reviews of one card. */
function getSpread(seed: number, reviewCount: number) {
  let hash = Math.imul(seed ^ (reviewCount * 0x9e3779b9), 0x85ebca6b)
  hash = Math.imul(hash ^ (hash >>> 13), 0xc2b2ae35)
  return ((hash ^ (hash >>> 16)) >>> 0) / 0x7fffffff - 1
}
