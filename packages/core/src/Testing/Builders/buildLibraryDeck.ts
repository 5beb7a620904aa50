import { DEFAULT_AVATAR_COLOR } from '@core/Models/Avatar'
import type { LibraryDeck, LibraryDeckReview } from '@core/Models/LibraryDeck'

const AUTHOR = {
  id: 1,
  name: 'Ada Byron',
  username: 'ada',
  avatarColor: DEFAULT_AVATAR_COLOR,
  avatarUrl: null,
}

export const buildLibraryDeck = (overrides: Partial<LibraryDeck> = {}): LibraryDeck => ({
  id: 1,
  name: 'Rivers of Europe',
  notesCount: 20,
  cardsCount: 20,
  description: 'The great rivers and the countries that they cross',
  author: AUTHOR,
  seoDescription: null,
  slug: 'rivers-of-europe',
  downloadsCount: 0,
  category: 'geography',
  isIndexable: true,
  studiersCount: 0,
  reviewsCount: 0,
  sharingLink: '',
  iconUrl: null,
  rating: { average: 0, count: 0, ratingBreakdown: {} },
  gradientColors: { from: '#1E9E8A', to: '#2B7FC4' },
  ...overrides,
})

export const buildLibraryReview = (overrides: Partial<LibraryDeckReview> = {}): LibraryDeckReview => ({
  id: 1,
  rating: 4,
  comment: 'Clear and complete.',
  createdAt: '2026-03-10T09:00:00.000Z',
  author: AUTHOR,
  ...overrides,
})
