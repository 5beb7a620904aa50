import type { LibraryDeck, LibraryDeckRating, LibraryDeckReview } from '@core/Models/LibraryDeck'

const [MINIMUM_RATING_VALUE, GOOD_REVIEW_RATING_THRESHOLD] = [3.5, 4]

/** Data for search engines, in the vocabulary of schema.org. */
export function createReviewsData(
  { name, description }: Pick<LibraryDeck, 'name' | 'description'>,
  { average, count }: LibraryDeckRating,
  reviews: readonly LibraryDeckReview[],
) {
  if (average < MINIMUM_RATING_VALUE) return undefined
  return {
    '@context': 'https://schema.org',
    '@type': 'Product',
    name,
    description,
    aggregateRating: { '@type': 'AggregateRating', ratingValue: average, ratingCount: String(count) },
    review: reviews
      .filter(({ rating }) => rating >= GOOD_REVIEW_RATING_THRESHOLD)
      .map(({ author, rating, createdAt, comment }) => ({
        '@type': 'Review',
        author: { '@type': 'Person', name: author.name },
        reviewRating: { '@type': 'Rating', ratingValue: String(rating) },
        datePublished: createdAt,
        description: comment,
      })),
  }
}
