import { Alert } from '@core/DesignSystem/Alert/Alert'
import type { DeckId } from '@core/Models/Deck'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { loadDeckAction } from '@core/Store/Decks/DecksActions'
import { duplicateNotesAction } from '@core/Store/Notes/NotesActions'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { useState } from 'react'
import type { NotesTarget } from '../Store/createNotesListStore'

export function useDuplicateNotes() {
  const dispatch = useAppDispatch()
  const [isNotesDuplicating, setIsNotesDuplicating] = useState(false)

  const duplicateNotes = (
    target: NotesTarget,
    deckId: DeckId,
    destinationDeckId: DeckId,
    onDone: () => void,
  ) => {
    const { noteIds, numberOfCards, isSelectAll } = target
    const onComplete = (error?: Error) => {
      setIsNotesDuplicating(false)
      if (error) return Alert.showError(error)
      const analytics = AppAnalytics.getInstance()
      analytics.logEvent('note_action_duplicate', { cards: numberOfCards, notes: noteIds.length })
      if (numberOfCards > 0) {
        analytics.logEvent('card_added', {
          card_id: '',
          deck_id: String(destinationDeckId),
          applied_rich_tool: [],
          type: 'duplicated',
        })
      }
      dispatch(loadDeckAction({ deckId }))
      onDone()
    }
    setIsNotesDuplicating(true)
    dispatch(
      duplicateNotesAction({
        ids: [...noteIds],
        numberOfCards,
        destinationDeckId,
        deckId,
        isSelectAll,
        onComplete,
      }),
    )
  }
  return { duplicateNotes, isNotesDuplicating }
}
