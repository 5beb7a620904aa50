import { type CardAnswerButton, CardAnswerButtonType } from '@core/Models/CardAnswerButton'
import { AlgorithmType } from '@core/Models/DeckEnums'
import type { LearningCardData } from '@core/Store/Learning/learningSchemas'

export type LearningExtraData =
  | { algorithmType: typeof AlgorithmType.spacedRepetition; answerButtons: CardAnswerButton[] }
  | {
      algorithmType: typeof AlgorithmType.speedLearning
      gotItCount: number
      notQuiteCount: number
      /** The grades of this session, oldest first. */
      answers: CardAnswerButtonType[]
    }

export type LearningViewState = {
  numberOfCardsLearned: number
  isAnswerShown: boolean
  /** Counts the shown cards, since the same card may come twice in a row. */
  showing: number
  data: LearningCardData
  extraData: LearningExtraData
  /** The card before this one, as it was graded. Undefined if that grade was undone or the cards have changed since. */
  previous?: GradedCard
}

export type GradedCard = Pick<LearningViewState, 'numberOfCardsLearned' | 'data' | 'extraData'>

export const getInitialLearningState = (data: LearningCardData): LearningViewState => ({
  numberOfCardsLearned: 0,
  isAnswerShown: false,
  showing: 0,
  data,
  extraData:
    data.algorithmType === AlgorithmType.spacedRepetition
      ? { algorithmType: data.algorithmType, answerButtons: data.answerButtons }
      : { algorithmType: data.algorithmType, gotItCount: 0, notQuiteCount: 0, answers: [] },
})

/** Shows the question side of the card in `data`. */
export const getUpdatedLearningState = (
  { showing }: LearningViewState,
  { numberOfCardsLearned, data, extraData, previous }: Omit<LearningViewState, 'isAnswerShown' | 'showing'>,
): LearningViewState => ({
  numberOfCardsLearned,
  isAnswerShown: false,
  showing: showing + 1,
  data,
  extraData:
    data.algorithmType === AlgorithmType.spacedRepetition && extraData.algorithmType === data.algorithmType
      ? { algorithmType: data.algorithmType, answerButtons: data.answerButtons }
      : extraData,
  previous,
})

/** Counts a grade in speed learning. */
export function updateLearningStateExtraData(
  extraData: LearningExtraData,
  answer: CardAnswerButtonType,
): LearningExtraData {
  if (extraData.algorithmType !== AlgorithmType.speedLearning) return extraData
  const { gotItCount, notQuiteCount, answers } = extraData
  return {
    ...extraData,
    gotItCount: gotItCount + (answer === CardAnswerButtonType.gotIt ? 1 : 0),
    notQuiteCount: notQuiteCount + (answer === CardAnswerButtonType.notQuite ? 1 : 0),
    answers: [...answers, answer],
  }
}

/** Undoes the latest grade. */
export function undoLearningStateExtraData(extraData: LearningExtraData): LearningExtraData {
  if (extraData.algorithmType !== AlgorithmType.speedLearning) return extraData
  const { gotItCount, notQuiteCount, answers } = extraData
  if (!answers.length) return extraData
  const wasGotIt = answers.at(-1) === CardAnswerButtonType.gotIt
  return {
    ...extraData,
    gotItCount: gotItCount - (wasGotIt ? 1 : 0),
    notQuiteCount: notQuiteCount - (wasGotIt ? 0 : 1),
    answers: answers.slice(0, -1),
  }
}
