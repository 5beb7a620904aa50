import type { LibraryDeckId, LibraryDeckRating } from '@core/Models/LibraryDeck'
import { useLoadedData } from '@core/Store/Utils/useLoadedData'
import { LibraryAPI } from '../LibraryAPI'

const EMPTY_DECK_RATING: LibraryDeckRating = { average: 0, count: 0, ratingBreakdown: {} }

/** What people think of a deck. `version` changes when there is a new review. */
export function useLoadDeckRating(deckId: LibraryDeckId, version = '') {
  const { data, contentState, reload } = useLoadedData(
    () => LibraryAPI.getDeckRating(deckId),
    `${deckId} ${version}`,
  )
  return { deckRating: data ?? EMPTY_DECK_RATING, ratingContentState: contentState, reloadDeckRating: reload }
}
