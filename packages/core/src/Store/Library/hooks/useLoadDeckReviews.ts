import { baseCallAPI } from '@core/API/callAPI'
import type { LibraryDeckId, LibraryDeckReview } from '@core/Models/LibraryDeck'
import { filterDuplicatesById } from '@core/Store/Decks/Arrangement/filterDuplicatesById'
import { useLoadedData } from '@core/Store/Utils/useLoadedData'
import { useEffect, useMemo, useState } from 'react'
import { LibraryAPI } from '../LibraryAPI'

export const REVIEWS_PER_PAGE = 10
const LATER_PAGE = 100

type LaterReviews = { first?: LibraryDeckReview[]; reviews: LibraryDeckReview[]; hasMore: boolean }

/** The reviews of a deck, the newest first. `version` changes when there is a new one. */
export function useLoadDeckReviews(deckId: LibraryDeckId, version = '') {
  const { data: first, ...page } = useLoadedData(
    () => LibraryAPI.getDeckReviews(deckId, REVIEWS_PER_PAGE, 0),
    `${deckId} ${version}`,
  )
  const [later, setLater] = useState<LaterReviews>({ reviews: [], hasMore: false })
  const [isLoadingMore, setIsLoadingMore] = useState(false)
  useEffect(() => setLater({ first, reviews: [], hasMore: first?.length === REVIEWS_PER_PAGE }), [first])

  const deckReviews = useMemo(
    () => filterDuplicatesById([...(first ?? []), ...(later.first === first ? later.reviews : [])]),
    [first, later],
  )
  const loadMoreDeckReviews = async () => {
    if (isLoadingMore || !later.hasMore) return
    setIsLoadingMore(true)
    const { response } = await baseCallAPI(LibraryAPI.getDeckReviews, deckId, LATER_PAGE, deckReviews.length)
    setIsLoadingMore(false)
    if (!response) return
    setLater(held =>
      held.first === first
        ? {
            first,
            reviews: [...held.reviews, ...response.data],
            hasMore: response.data.length === LATER_PAGE,
          }
        : held,
    )
  }
  return { deckReviews, ...page, hasMore: later.hasMore, isLoadingMore, loadMoreDeckReviews }
}
