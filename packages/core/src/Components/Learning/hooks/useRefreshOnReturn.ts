import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import type { DeckId } from '@core/Models/Deck'
import { SECONDS_INACTIVE_UNTIL_RELOAD, useOnReturn } from '@core/Services/AppReturn/useOnReturn'
import { loadLearningDataAction } from '@core/Store/Learning/LearningActions'
import type { LearningCardData, LearningData, LearningResult } from '@core/Store/Learning/learningSchemas'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'

type Options = {
  deckId: DeckId
  learnStartTimestamp: number
  shown: LearningCardData
  goOn: (data: LearningData) => void
}

/**
 * After a long absence the cards ahead are loaded anew: another device may have studied them, and nobody should grade
 * them twice. The card on show stays when it is still the next one.
 */
export function useRefreshOnReturn({ deckId, learnStartTimestamp, shown, goOn }: Options) {
  const dispatch = useAppDispatch()
  const showNext = useLatestCallback((shownBefore: LearningCardData, data: LearningData) => {
    const isStillNext =
      data.errorType === null &&
      data.card.id === shown.card.id &&
      data.card.nextReviewAt === shown.card.nextReviewAt
    if (shown === shownBefore && !isStillNext) goOn(data)
  })
  const refresh = () => {
    const onComplete = ({ data }: LearningResult) => data && showNext(shown, data)
    dispatch(loadLearningDataAction({ deckId, learnStartTimestamp, onComplete }))
  }
  useOnReturn(refresh, { secondsAway: SECONDS_INACTIVE_UNTIL_RELOAD, isAlsoOnNewDay: false })
}
