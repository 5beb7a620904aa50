import type { LibraryDeckId } from '@core/Models/LibraryDeck'
import type { AppState } from '../AppState'

export const selectLibraryCategories = (state: AppState) => state.library.categories
export const selectLibraryContentState = (state: AppState) => state.library.contentState
export const selectCategorizedLibraryDecks = (state: AppState) => state.library.categorizedDecks
export const selectLibrarySearchDecks = (state: AppState) => state.library.searchDecks
export const selectLibrarySearchContentState = (state: AppState) => state.library.searchContentState
export const selectLibrarySearchTrending = (state: AppState) => state.library.searchTrending
export const selectLibrarySearchTrendingContentState = (state: AppState) =>
  state.library.searchTrendingContentState

export const selectLibraryDeck = (deckId: LibraryDeckId | undefined) => (state: AppState) =>
  deckId === undefined ? undefined : state.library.decksMap[deckId]
