import type { Deck } from '@core/Models/Deck'
import { buildBaseDeckAnalyticsData, buildDeckAppliedRichTools } from '@core/Services/Analytics/deckAnalytics'
import { getNoteRichTools } from '@core/Store/Decks/Rules/getNoteRichTools'
import { selectFolders } from '@core/Store/Folders/FoldersSelectors'
import { selectNotes } from '@core/Store/Notes/NotesSelectors'
import { StoreRegistry } from '@core/Store/Utils/StoreRegistry'

/** The deck's properties in the events at the start and end of a session. */
export function getStudyDeckData(deck: Deck) {
  const state = StoreRegistry.getStore().getState()
  const richTools = buildDeckAppliedRichTools(selectNotes(deck.id)(state), getNoteRichTools)
  return buildBaseDeckAnalyticsData(deck, selectFolders(state), richTools)
}
