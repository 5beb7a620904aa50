import type { Deck } from '@core/Models/Deck'
import { AlgorithmType } from '@core/Models/DeckEnums'
import type { LearningCardData } from '@core/Store/Learning/learningSchemas'

/** The progress of one session. `percentage` is from 0 to 1. */
export type LearnProgress = { learned: number; total: number; percentage: number }

export const DEFAULT_LEARN_PROGRESS: LearnProgress = { learned: 0, total: 0, percentage: 0 }

export const getLearnProgress = (learned: number, total: number): LearnProgress => ({
  learned,
  total,
  percentage: total > 0 ? learned / total : 0,
})

/** `removed` is the number of cards that left the session without a grade. */
export function getTotalNumberOfCardsToLearn(
  deck: Deck,
  data: LearningCardData,
  learned: number,
  removed: number,
): number {
  if (data.algorithmType === AlgorithmType.spacedRepetition) {
    const [newCards = 0, learning = 0, graduated = 0] = data.topCounters
    return learned + newCards + learning + graduated
  }
  if (deck.algorithmType !== AlgorithmType.speedLearning) return 0
  // Known cards are studied only when there are no others.
  const total = (deck.newCardsCount + deck.studyAgainCardsCount || deck.gotItCardsCount) - removed
  // Some cards of a removed note may already have been graded.
  return Math.max(total, learned + 1)
}
