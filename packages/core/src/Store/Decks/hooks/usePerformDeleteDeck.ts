import { Alert } from '@core/DesignSystem/Alert/Alert'
import type { Deck } from '@core/Models/Deck'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { buildBaseDeckAnalyticsData, buildDeckAppliedRichTools } from '@core/Services/Analytics/deckAnalytics'
import { removeSharedDeckAction } from '@core/Store/DeckSharing/DeckSharingActions'
import { useStore } from 'react-redux'
import type { AppState } from '../../AppState'
import { selectFolders } from '../../Folders/FoldersSelectors'
import { selectNotes } from '../../Notes/NotesSelectors'
import { useAppDispatch } from '../../Utils/useAppDispatch'
import { deleteDeckAction } from '../DecksActions'
import { checkDeckPermission } from '../Rules/checkDeckPermission'
import { getLearnDeckType } from '../Rules/getLearnDeckType'
import { getNoteRichTools } from '../Rules/getNoteRichTools'

/** Deletes a deck without asking; one that belongs to somebody else only leaves the user's decks. */
export function usePerformDeleteDeck(placement: string) {
  const dispatch = useAppDispatch()
  const store = useStore<AppState>()

  return (deck: Deck, onDeleted?: () => void) => {
    // Read before the deck is gone, and with it its notes.
    const state = store.getState()
    const richTools = buildDeckAppliedRichTools(selectNotes(deck.id)(state), getNoteRichTools)
    const analyticsData = {
      placement,
      name: deck.name,
      deck_type: getLearnDeckType(deck),
      deck_id: deck.id,
      ...buildBaseDeckAnalyticsData(deck, selectFolders(state), richTools),
    }
    const onComplete = (error?: Error) => {
      if (error) return Alert.showError(error)
      AppAnalytics.getInstance().logEvent('deck_deleted', analyticsData)
      onDeleted?.()
    }
    const isDeletable = checkDeckPermission(deck, 'delete_deck')
    dispatch((isDeletable ? deleteDeckAction : removeSharedDeckAction)({ deckId: deck.id, onComplete }))
  }
}
