import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { getLibraryCategory } from '@core/Components/Learning/libraryOrigin'
import type { LearnEventData } from '@core/Components/Learning/State/LearnEventData'
import type { LearningCompleteParams } from '@core/Components/Learning/State/LearningCompletion'
import { setOpenSession } from '@core/Components/Learning/State/openSession'
import { useLearningStore } from '@core/Components/Learning/useLearningStore'
import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import type { Deck } from '@core/Models/Deck'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { DateService } from '@core/Services/Dates/DateService'
import { SyncStorage } from '@core/Storage/SyncStorage'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'
import { getLearnDeckType } from '@core/Store/Decks/Rules/getLearnDeckType'
import { closeSessionAction } from '@core/Store/Learning/LearningActions'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { useNavigation } from '@react-navigation/native'
import type { StackNavigationProp } from '@react-navigation/stack'
import { useEffect, useRef } from 'react'

type Options = {
  deck: Deck
  learnStartTimestamp: number
  learnEventData: LearnEventData
}

/** Handles both ends of a session: all cards are done, or the user leaves earlier, by any button, key or gesture. */
export function useCloseSession({ deck, learnStartTimestamp, learnEventData }: Options) {
  const navigation = useNavigation<StackNavigationProp<HomeNavigatorParams, 'Learning'>>()
  const dispatch = useAppDispatch()
  const isOver = useRef(false)

  const close = useLatestCallback(() => {
    if (isOver.current) return
    isOver.current = true
    setOpenSession(undefined)
    dispatch(closeSessionAction({ deckId: deck.id }))

    const { progress } = useLearningStore.getState()
    const analytics = AppAnalytics.getInstance()
    SyncStorage.incrementNumber(SyncStorageKey.NumberOfTimesExitedLearn)
    analytics.setUserProperty(
      'nrot_learn_exit',
      SyncStorage.getNumber(SyncStorageKey.NumberOfTimesExitedLearn),
    )
    analytics.logEvent('close_learning', {
      ...learnEventData,
      number_of_cards_learned: progress.learned,
      cards_left: progress.total - progress.learned,
      percentage_complete: progress.percentage,
      learn_duration_seconds: DateService.getDateUnix() - learnStartTimestamp,
    })
    analytics.logEvent('study_closed', {
      deck_id: deck.id,
      name: deck.name,
      deck_type: getLearnDeckType(deck),
      category: getLibraryCategory(deck),
    })
  })
  useEffect(() => navigation.addListener('beforeRemove', close), [navigation, close])

  const completeSession = useLatestCallback((params: LearningCompleteParams) => {
    // The answer for the last grade may arrive after the user has left.
    if (isOver.current) return
    isOver.current = true
    setOpenSession(undefined)
    // The card's editor may still be open above, and stays.
    navigation.replace('LearningComplete', params)
  })
  return { completeSession }
}
