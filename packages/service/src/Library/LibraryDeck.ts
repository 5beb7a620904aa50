import type { DatabaseSync, SQLInputValue } from 'node:sqlite'
import { createPerson, PERSON_COLUMNS, type PersonColumns } from '../Accounts/createPerson.ts'
import type { Row } from '../Database/tables.ts'
import { notFound } from '../Server/RequestError.ts'
import type { ServiceContext } from '../Server/ServiceContext.ts'
import { CATEGORIES, getIconUrl } from './categories.ts'

export type LibraryDeckRow = PersonColumns &
  Omit<Row<'library_decks'>, 'content_id'> & {
    content_id: number
    studiers_count: number
    author_name: string | null
  }

/** Selects only what is in the library now. Callers add further conditions. */
const SELECT_DECKS = `
  SELECT library.*, users.name AS author_name, ${PERSON_COLUMNS},
    (SELECT count(DISTINCT owner_id) FROM decks
      WHERE cloned_from_id = library.id AND source <> 'pre-made') AS studiers_count
  FROM library_decks AS library JOIN users ON users.id = library.author_id
  WHERE content_id IS NOT NULL`

export function selectLibraryDecks(
  db: DatabaseSync,
  condition: string,
  values: Record<string, SQLInputValue>,
): LibraryDeckRow[] {
  return db.prepare(`${SELECT_DECKS} AND ${condition}`).all(values) as LibraryDeckRow[]
}

/** Sorted like these ids. */
export const loadLibraryDecks = (db: DatabaseSync, ids: readonly number[]): LibraryDeckRow[] => {
  const decks = new Map(
    selectLibraryDecks(db, 'library.id IN (SELECT value FROM json_each(:ids))', {
      ids: JSON.stringify(ids),
    }).map(deck => [deck.id, deck]),
  )
  return ids.flatMap(id => decks.get(id) ?? [])
}

export function getLibraryDeck(c: ServiceContext, id: number): LibraryDeckRow {
  const [deck] = loadLibraryDecks(c.var.db, [id])
  if (!deck) throw notFound('deck')
  return deck
}

const createSlug = (name: string) =>
  name
    .toLowerCase()
    .replace(/[^\p{L}\p{N}\p{M}]+/gu, '-')
    .replace(/^-|-$/g, '')

export const getLibraryLink = ({ id, name }: { id: number; name: string }, origin: string) =>
  `${origin}/library/deck/${id}/${encodeURIComponent(createSlug(name))}`

export function createRating(deck: Pick<LibraryDeckRow, 'ratings_count' | 'ratings_sum'>) {
  const { ratings_count: count, ratings_sum: sum } = deck
  // Rounded here, as the app shows the number unchanged.
  return { average: count ? Math.round((sum / count) * 10) / 10 : 0, count }
}

/** The number of ratings with one to five stars. */
export function loadRatingBreakdown(db: DatabaseSync, libraryId: number) {
  const rows = db
    .prepare('SELECT rating, count(*) AS count FROM library_reviews WHERE library_id = ? GROUP BY rating')
    .all(libraryId)
  const counts = new Map(rows.map(({ rating, count }) => [Number(rating), Number(count)]))
  return Object.fromEntries([1, 2, 3, 4, 5].map(stars => [stars, counts.get(stars) ?? 0]))
}

/** The deck as the app knows it. */
export function createLibraryDeckRecord(deck: LibraryDeckRow, origin: string) {
  const category = CATEGORIES[deck.category]
  return {
    id: deck.id,
    name: deck.name,
    notesCount: deck.notes_count,
    cardsCount: deck.cards_count,
    description: deck.description,
    author: createPerson({ ...deck, id: deck.author_id, name: deck.author_name }, origin),
    seoDescription: deck.description,
    slug: createSlug(deck.name),
    downloadsCount: deck.downloads_count,
    category: deck.category,
    language: deck.language,
    isIndexable: true,
    studiersCount: deck.studiers_count,
    reviewsCount: deck.ratings_count,
    sharingLink: getLibraryLink(deck, origin),
    iconUrl: category ? getIconUrl(deck.icon ?? category.icon, origin) : null,
    rating: { ...createRating(deck), ratingBreakdown: {} },
    gradientColors: category?.colors ?? null,
  }
}

/** What the library shows on an author's profile. */
export function createAuthorRecord(db: DatabaseSync, userId: number, origin: string) {
  const decks = selectLibraryDecks(db, 'author_id = :user ORDER BY downloads_count DESC, library.id DESC', {
    user: userId,
  })
  const sum = (column: 'ratings_count' | 'ratings_sum' | 'studiers_count') =>
    decks.reduce((total, deck) => total + deck[column], 0)
  const { average, count } = createRating({
    ratings_count: sum('ratings_count'),
    ratings_sum: sum('ratings_sum'),
  })
  return {
    ratingStats: { totalRatings: count, ...(count && { averageRating: average }) },
    totalStudiers: sum('studiers_count'),
    publishedDecks: decks.map(deck => {
      const { author: _, ...record } = createLibraryDeckRecord(deck, origin)
      return record
    }),
  }
}
