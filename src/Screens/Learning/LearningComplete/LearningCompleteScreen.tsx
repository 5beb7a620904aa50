import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { setOpenSession } from '@core/Components/Learning/State/openSession'
import { LearningCompleteView } from '@core/Components/LearningComplete/LearningCompleteView'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import { useMount } from '@core/DesignSystem/Hooks/useMount'
import { DateService } from '@core/Services/Dates/DateService'
import { HapticFeedback } from '@core/Services/HapticFeedback/HapticFeedback'
import { loadDeckAction } from '@core/Store/Decks/DecksActions'
import { useDeck } from '@core/Store/Decks/hooks/useDeck'
import { useLoadLearningData } from '@core/Store/Learning/hooks/useLoadLearningData'
import { finishSessionAction } from '@core/Store/Learning/LearningActions'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import type { StackScreenProps } from '@react-navigation/stack'
import { useState } from 'react'
import { useLogViewCongratsScreenEvent } from './useLogViewCongratsScreenEvent'

type Props = StackScreenProps<HomeNavigatorParams, 'LearningComplete'>

export function LearningCompleteScreen({ navigation, route }: Props) {
  const { deckId, extraData, learnStartTimestamp, numberOfCardsLearned } = route.params
  const dispatch = useAppDispatch()
  const { deck } = useDeck(deckId)
  const { loadLearningData } = useLoadLearningData(deckId)
  const [isLoadingNextSession, setIsLoadingNextSession] = useState(false)

  useLogViewCongratsScreenEvent(deck, route.params)
  useMount(() => {
    HapticFeedback.triggerSuccess()
    const durationSeconds = Math.max(0, DateService.getDateUnix() - learnStartTimestamp)
    dispatch(finishSessionAction({ deckId, durationSeconds }))
  })

  const goHome = () => {
    if (deck?.folderId) navigation.popTo('Folder', { folderId: deck.folderId })
    else navigation.popTo('HomeRoot')
  }
  const continueStudying = () => {
    setIsLoadingNextSession(true)
    dispatch(
      loadDeckAction({
        deckId,
        onComplete: result => {
          if (!result?.data) {
            setIsLoadingNextSession(false)
            if (result) Alert.showError(result.error)
            return
          }
          loadLearningData(
            (data, startedAt) => {
              setOpenSession({ deckId, data, learnStartTimestamp: startedAt })
              navigation.replace('Learning', { deckId })
            },
            () => setIsLoadingNextSession(false),
          )
        },
      }),
    )
  }

  return (
    <LearningCompleteView
      extraData={extraData}
      numberOfCardsLearned={numberOfCardsLearned}
      isLoadingNextSession={isLoadingNextSession}
      onClose={goHome}
      onContinueStudying={continueStudying}
    />
  )
}
