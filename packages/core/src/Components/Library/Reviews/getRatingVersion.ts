import type { LibraryDeck } from '@core/Models/LibraryDeck'

/** Changes with every new review: what is on show is then loaded again. */
export const getRatingVersion = ({ rating, reviewsCount }: Pick<LibraryDeck, 'rating' | 'reviewsCount'>) =>
  `${rating.average} ${reviewsCount}`
