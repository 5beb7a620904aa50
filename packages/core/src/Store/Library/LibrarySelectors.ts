import type { LibraryDeck, LibraryDeckId } from '@core/Models/LibraryDeck'
import type { AppState } from '../AppState'

export const selectLibraryCategories = (state: AppState) => state.library.categories
export const selectLibraryContentState = (state: AppState) => state.library.contentState
export const selectCategorizedLibraryDecks = (state: AppState) => state.library.categorizedDecks
export const selectLibrarySearchDecks = (state: AppState) => state.library.searchDecks
export const selectLibrarySearchContentState = (state: AppState) => state.library.searchContentState
export const selectLibrarySearchTrending = (state: AppState) => state.library.searchTrending
export const selectLibrarySearchTrendingContentState = (state: AppState) =>
  state.library.searchTrendingContentState
export const selectGivenRatingsCount = (state: AppState) => state.library.givenRatingsCount

/** Finds decks that the library has already loaded, so that they open at once. */
export const selectLibraryDeck =
  (deckId: LibraryDeckId | undefined) =>
  ({ library }: AppState) => {
    if (deckId === undefined) return undefined
    const findDeck = (decks: readonly LibraryDeck[]) => decks.find(({ id }) => id === deckId)
    const section = library.categorizedDecks.find(({ decks }) => findDeck(decks))
    return library.decksMap[deckId] ?? findDeck(section?.decks ?? library.searchDecks)
  }
