import type { DeckId } from '@core/Models/Deck'
import { AlgorithmType } from '@core/Models/DeckEnums'
import { type LearningData, LearningDataErrorType } from '@core/Store/Learning/learningSchemas'
import type { LearnEventData } from './LearnEventData'
import type { LearningExtraData } from './learningState'

/** The result of a session. */
export type LearningCompleteExtraData =
  | { algorithmType: typeof AlgorithmType.spacedRepetition }
  | {
      algorithmType: typeof AlgorithmType.speedLearning
      canContinueStudying: boolean
      notQuiteCardsCount: number
      gotItCardsCount: number
    }

export type LearningCompleteParams = {
  deckId: DeckId
  learnEventData: LearnEventData
  numberOfCardsLearned: number
  /** Unix seconds. */
  learnStartTimestamp: number
  extraData: LearningCompleteExtraData
}

export function createCompletionExtraData(
  { errorType }: Pick<LearningData, 'errorType'>,
  extraData: LearningExtraData,
): LearningCompleteExtraData {
  if (extraData.algorithmType === AlgorithmType.spacedRepetition) {
    return { algorithmType: extraData.algorithmType }
  }
  return {
    algorithmType: extraData.algorithmType,
    canContinueStudying: errorType === LearningDataErrorType.allCardsLearned,
    notQuiteCardsCount: extraData.notQuiteCount,
    gotItCardsCount: extraData.gotItCount,
  }
}
