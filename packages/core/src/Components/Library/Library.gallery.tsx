import type { GalleryPage } from '@core/Gallery/types'
import type { LibraryDeck } from '@core/Models/LibraryDeck'
import { buildLibraryDeck, buildLibraryReview } from '@core/Testing/Builders/buildLibraryDeck'
import { useState } from 'react'
import { StarsRating } from '../Common/StarsRating/StarsRating'
import { Pagination } from './Common/Pagination'
import { LibraryDeckCell } from './DeckCells/LibraryDeckCell'
import { RatingBreakdown } from './Reviews/RatingBreakdown'
import { ReviewCell } from './Reviews/ReviewCell'

const press = () => {}
const LONG = 'Everything that anybody could want to know about the great rivers of Europe and their lands '
const RATING = { average: 4.3, count: 7, ratingBreakdown: { 1: 0, 2: 1, 3: 0, 4: 2, 5: 4 } }

const renderDeck = (overrides: Partial<LibraryDeck>) => (
  <LibraryDeckCell
    deck={buildLibraryDeck(overrides)}
    style={{ width: 268 }}
    onPress={press}
    onCardPreviewPress={press}
  />
)

function Pages() {
  const [page, setPage] = useState(12)
  return <Pagination currentPage={page} totalCount={30} onPagePress={setPage} />
}

export const page: GalleryPage = {
  title: 'Library',
  states: [
    { name: 'a new deck', render: () => renderDeck({}) },
    { name: 'rated and studied', render: () => renderDeck({ rating: RATING, studiersCount: 12 }) },
    { name: 'a long name', render: () => renderDeck({ name: LONG }) },
    { name: 'ratings', render: () => <RatingBreakdown deckRating={RATING} /> },
    { name: 'a review', render: () => <ReviewCell review={buildLibraryReview()} onPress={press} /> },
    {
      name: 'a long review',
      render: () => <ReviewCell review={buildLibraryReview({ comment: LONG.repeat(4) })} onPress={press} />,
    },
    { name: 'stars', render: () => <StarsRating value={3.5} size={32} /> },
    { name: 'stars to press', render: () => <StarsRating withLabel size={32} onPress={press} /> },
    { name: 'pages', render: () => <Pages /> },
  ],
}
