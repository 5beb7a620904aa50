import { baseCallAPI } from '@core/API/callAPI'
import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import type { DeckId } from '@core/Models/Deck'
import { SECONDS_INACTIVE_UNTIL_RELOAD, useOnReturn } from '@core/Services/AppReturn/useOnReturn'
import { useOnInternetChange } from '@core/Services/Connectivity/useOnInternetChange'
import { loadLearningDataAction } from '@core/Store/Learning/LearningActions'
import type { LearningCardData, LearningData, LearningResult } from '@core/Store/Learning/learningSchemas'
import { NotesAPI } from '@core/Store/Notes/NotesAPI'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { useRef } from 'react'

type Options = {
  deckId: DeckId
  learnStartTimestamp: number
  shown: LearningCardData
  goOn: (data: LearningData) => void
}

/**
 * After a long absence the next cards load again, since the user may have studied them on another device. The visible
 * card stays unless it is one of these: cards in learning, which have become due meanwhile, come after it. A laptop may
 * wake before its Wi-Fi does: then the cards load once it is connected.
 */
export function useRefreshOnReturn({ deckId, learnStartTimestamp, shown, goOn }: Options) {
  const dispatch = useAppDispatch()
  const replace = useLatestCallback((studied: LearningCardData, data: LearningData) => {
    if (shown === studied) goOn(data)
  })
  const isOutdated = useRef(false)
  const refresh = () => {
    isOutdated.current = true
    const onComplete = async ({ data }: LearningResult) => {
      if (!data) return
      const { id, nextReviewAt, learningState } = shown.card
      const { response } = await baseCallAPI(NotesAPI.getCards, [id], deckId)
      if (!response) return
      isOutdated.current = false
      // The answer can include the cards of a note with the same id. Downloaded cards have texts as their ids.
      const card = response.data.find(other => String(other.id) === String(id))
      if (card?.nextReviewAt !== nextReviewAt || card.learningState !== learningState) replace(shown, data)
    }
    dispatch(loadLearningDataAction({ deckId, learnStartTimestamp, onComplete }))
  }
  useOnReturn(refresh, { secondsAway: SECONDS_INACTIVE_UNTIL_RELOAD, isAlsoOnNewDay: false })
  useOnInternetChange(isConnected => isConnected && isOutdated.current && refresh())
}
