import { Alert } from '@core/DesignSystem/Alert/Alert'
import type { DeckId } from '@core/Models/Deck'
import type { LightHierarchy } from '@core/Models/Hierarchy'
import type { NoteId } from '@core/Models/Note'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { getParentDeckIds } from '@core/Store/Decks/Arrangement/lightHierarchy'
import { useState } from 'react'
import { useStore } from 'react-redux'
import type { AppState } from '../../AppState'
import { selectLightHierarchy } from '../../Decks/DecksSelectors'
import { useAppDispatch } from '../../Utils/useAppDispatch'
import { moveNotesAction } from '../NotesActions'

/** Whether the destination is the deck itself or lies anywhere inside it. */
const checkIsDeckRecursiveSubdeck = (
  lightHierarchy: LightHierarchy,
  deckId: DeckId,
  destinationDeckId: DeckId,
) => destinationDeckId === deckId || getParentDeckIds(destinationDeckId, lightHierarchy).includes(deckId)

export function useMoveNotes() {
  const dispatch = useAppDispatch()
  const store = useStore<AppState>()
  const [isMoveNotesLoading, setIsMoveNotesLoading] = useState(false)

  const moveNotes = (
    ids: readonly NoteId[],
    numberOfCards: number,
    deckId: DeckId,
    destinationDeckId: DeckId,
    destinationDeckName: string,
    onSuccess: () => void,
    isSelectAll?: boolean,
  ) => {
    setIsMoveNotesLoading(true)
    const onComplete = (error?: Error) => {
      setIsMoveNotesLoading(false)
      if (error) return Alert.showError(error)
      onSuccess()
      AppAnalytics.getInstance().logEvent('note_action_move', {
        cards: numberOfCards,
        notes: ids.length,
        placement: 'deck_view',
      })
    }
    const lightHierarchy = selectLightHierarchy(store.getState())
    dispatch(
      moveNotesAction({
        ids: [...ids],
        deckId,
        destinationDeckId,
        destinationDeckName,
        isDestinationDeckRecursiveSubdeck: checkIsDeckRecursiveSubdeck(
          lightHierarchy,
          deckId,
          destinationDeckId,
        ),
        isSelectAll,
        numberOfCards,
        onComplete,
      }),
    )
  }
  return { moveNotes, isMoveNotesLoading }
}
