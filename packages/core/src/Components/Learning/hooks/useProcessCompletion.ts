import { Alert } from '@core/DesignSystem/Alert/Alert'
import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import type { Deck } from '@core/Models/Deck'
import { recordLearnCompletion } from '@core/Services/AppRating/learnCompletion'
import type { LearningResult } from '@core/Store/Learning/learningSchemas'
import type { Dispatch, SetStateAction } from 'react'
import type { LearnEventData } from '../State/LearnEventData'
import { createCompletionExtraData, type LearningCompleteParams } from '../State/LearningCompletion'
import { getUpdatedLearningState, type LearningViewState } from '../State/learningState'
import { useLearningStore } from '../useLearningStore'

type Options = {
  deck: Deck
  learnEventData: LearnEventData
  learnStartTimestamp: number
  setState: Dispatch<SetStateAction<LearningViewState>>
  /** Called when all cards are studied. */
  onComplete: (params: LearningCompleteParams) => void
}

type Outcome = LearningResult & Pick<LearningViewState, 'numberOfCardsLearned' | 'extraData' | 'previous'>
export type ProcessCompletion = (outcome: Outcome) => void

/** Handles the result of every step: the next card, the end of the session, or an error that changes nothing. */
export function useProcessCompletion(options: Options): ProcessCompletion {
  const { deck, learnEventData, learnStartTimestamp, setState, onComplete } = options
  return useLatestCallback(({ data, error, ...progress }: Outcome) => {
    // The menu was opened for the card before, and would now act on the next one.
    useLearningStore.setState({ isActionsPopupVisible: false })
    if (error) {
      Alert.showError(error)
    } else if (data.errorType === null) {
      setState(state => getUpdatedLearningState(state, { ...progress, data }))
    } else {
      onComplete({
        deckId: deck.id,
        learnEventData,
        numberOfCardsLearned: progress.numberOfCardsLearned,
        learnStartTimestamp,
        extraData: createCompletionExtraData(data, progress.extraData),
      })
      recordLearnCompletion()
    }
  })
}
