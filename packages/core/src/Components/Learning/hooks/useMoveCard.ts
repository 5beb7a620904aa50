import { Toast } from '@core/Components/Common/Toast/Toast'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { Card } from '@core/Models/Card'
import type { DeckId } from '@core/Models/Deck'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { moveCardAction } from '@core/Store/Learning/LearningActions'
import type { LearningData } from '@core/Store/Learning/learningSchemas'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { useState } from 'react'
import type { StepGuard } from './useStepGuard'

type Request = {
  id: Card['libraryNoteId']
  deckId: DeckId
  destinationDeckId: DeckId
  destinationDeckName: string
  learnStartTimestamp: number
  numberOfCards: number
  onSuccess: (data: LearningData) => void
}

/** Moves the cards of a note to another deck. */
export function useMoveCard(guard: StepGuard) {
  const dispatch = useAppDispatch()
  const [isMoveCardLoading, setIsMoveCardLoading] = useState(false)

  const moveCard = ({ destinationDeckName, numberOfCards, onSuccess, ...request }: Request) => {
    if (!guard.begin()) return
    setIsMoveCardLoading(true)
    dispatch(
      moveCardAction({
        ...request,
        onComplete: ({ data, error }) => {
          guard.end()
          setIsMoveCardLoading(false)
          if (error) return Alert.showError(error)
          onSuccess(data)
          const texts = { numberOfCards, destinationDeckName }
          Toast.show?.({ icon: '👌', title: CoreI18n.t('DeckInfo_move_note_toast_label', texts) })
          AppAnalytics.getInstance().logEvent('note_action_move', {
            cards: numberOfCards,
            notes: 1,
            placement: 'learning_mode',
          })
        },
      }),
    )
  }
  return { moveCard, isMoveCardLoading }
}
