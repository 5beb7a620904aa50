import { useOnFocused } from '@app/App/Navigation/useOnFocused'
import type { Deck } from '@core/Models/Deck'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { buildBaseDeckAnalyticsData, buildDeckAppliedRichTools } from '@core/Services/Analytics/deckAnalytics'
import { useLogOnceOnMount } from '@core/Services/Analytics/hooks/useLogOnceOnMount'
import { getNoteRichTools } from '@core/Store/Decks/Rules/getNoteRichTools'
import { selectFolders } from '@core/Store/Folders/FoldersSelectors'
import { selectNotes } from '@core/Store/Notes/NotesSelectors'
import { StoreRegistry } from '@core/Store/Utils/StoreRegistry'

export function useDeckAnalytics(deck: Deck) {
  useLogOnceOnMount('deck_opened')
  useOnFocused(() => {
    const state = StoreRegistry.getStore().getState()
    const richTools = buildDeckAppliedRichTools(selectNotes(deck.id)(state), getNoteRichTools)
    const data = buildBaseDeckAnalyticsData(deck, selectFolders(state), richTools)
    AppAnalytics.getInstance().logEvent('view_deck_screen', data)
  }, [deck.id])
}
