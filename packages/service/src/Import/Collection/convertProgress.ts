import { DAY_SECONDS } from '../../Scheduler/Day.ts'
import { INITIAL_EASE, LOWEST_EASE } from '../../Scheduler/Scheduler.ts'
import type { PackageProgress } from '../../TavoPackage/PackageNote.ts'
import type { CollectionCard } from './CollectionDatabase.ts'

const NEW = 0
const REVIEW = 2
const SUSPENDED = -1
const DAY_MINUTES = 24 * 60
/** Larger numbers are times, smaller ones count days. */
const FIRST_TIME = 1_000_000_000

const clamp = (value: number, low: number, high: number) => Math.min(Math.max(Math.round(value), low), high)

/** The owner's progress with a card; undefined for a new card. */
export function convertProgress(card: CollectionCard, createdAt: number): PackageProgress | undefined {
  const isFrozen = card.queue === SUSPENDED
  if (card.type === NEW) {
    if (!isFrozen) return undefined
    return { ...SCHEDULE_OF_NEW, isFrozen }
  }
  const dueAt = card.due >= FIRST_TIME ? card.due : createdAt + card.due * DAY_SECONDS
  const days = Math.max(0, card.interval)
  const isGraduated = card.type === REVIEW
  return {
    state: isGraduated ? 'graduated' : 'learning',
    step: 0,
    intervalMinutes: isGraduated ? clamp(days, 1, 36_500) * DAY_MINUTES : null,
    easePercent: card.ease ? clamp(card.ease / 10, LOWEST_EASE, 1000) : INITIAL_EASE,
    nextReviewAt: clamp(dueAt, 1, 9_999_999_999),
    reviewCount: clamp(card.reviews, 1, 100_000),
    lastReviewAt: isGraduated ? clamp(dueAt - days * DAY_SECONDS, 1, 9_999_999_999) : null,
    isFrozen,
  }
}

const SCHEDULE_OF_NEW = {
  state: 'new',
  step: 0,
  intervalMinutes: null,
  easePercent: null,
  nextReviewAt: null,
  reviewCount: 0,
  lastReviewAt: null,
} as const
