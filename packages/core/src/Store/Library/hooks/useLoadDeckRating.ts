import type { LibraryDeckId, LibraryDeckRating } from '@core/Models/LibraryDeck'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { useLoadedData } from '@core/Store/Utils/useLoadedData'
import { LibraryAPI } from '../LibraryAPI'
import { selectGivenRatingsCount } from '../LibrarySelectors'

const EMPTY_DECK_RATING: LibraryDeckRating = { average: 0, count: 0, ratingBreakdown: {} }

/** The rating of a deck. */
export function useLoadDeckRating(deckId: LibraryDeckId) {
  const version = useAppSelector(selectGivenRatingsCount)
  const { data, contentState, reload } = useLoadedData(
    () => LibraryAPI.getDeckRating(deckId),
    `${deckId} ${version}`,
  )
  return { deckRating: data ?? EMPTY_DECK_RATING, ratingContentState: contentState, reloadDeckRating: reload }
}
