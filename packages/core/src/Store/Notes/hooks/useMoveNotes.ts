import type { DeckId } from '@core/Models/Deck'
import type { LightHierarchy } from '@core/Models/Hierarchy'
import type { NoteId } from '@core/Models/Note'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { getParentDeckIds } from '@core/Store/Decks/Arrangement/lightHierarchy'
import { useStore } from 'react-redux'
import type { AppState } from '../../AppState'
import { selectLightHierarchy } from '../../Decks/DecksSelectors'
import { useRequest } from '../../Utils/useRequest'
import { moveNotesAction } from '../NotesActions'

/** Whether the destination is the deck itself or lies anywhere inside it. */
const checkIsDeckRecursiveSubdeck = (
  lightHierarchy: LightHierarchy,
  deckId: DeckId,
  destinationDeckId: DeckId,
) => destinationDeckId === deckId || getParentDeckIds(destinationDeckId, lightHierarchy).includes(deckId)

export function useMoveNotes() {
  const store = useStore<AppState>()
  const [sendMove, isMoveNotesLoading] = useRequest(moveNotesAction)

  const moveNotes = (
    ids: readonly NoteId[],
    numberOfCards: number,
    deckId: DeckId,
    destinationDeckId: DeckId,
    destinationDeckName: string,
    onSuccess: () => void,
    isSelectAll?: boolean,
  ) => {
    const report = () => {
      onSuccess()
      AppAnalytics.getInstance().logEvent('note_action_move', {
        cards: numberOfCards,
        notes: ids.length,
        placement: 'deck_view',
      })
    }
    const lightHierarchy = selectLightHierarchy(store.getState())
    sendMove(
      {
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
      },
      { onSuccess: report },
    )
  }
  return { moveNotes, isMoveNotesLoading }
}
