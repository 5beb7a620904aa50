import {
  array,
  assign,
  boolean,
  type Infer,
  nullable,
  number,
  optional,
  record,
  string,
  type,
} from 'superstruct'
import { AnySharedDeckAuthorSchema, BaseSharedDeckSchema } from './SharedDeck'

/** By the number of stars, "1" to "5". */
const RatingBreakdownSchema = record(string(), number())

export const LibraryDeckRatingSchema = type({
  average: number(),
  count: number(),
  ratingBreakdown: RatingBreakdownSchema,
})
export type LibraryDeckRating = Infer<typeof LibraryDeckRatingSchema>

export const GradientColorsSchema = type({ from: string(), to: string() })
export type GradientColors = Infer<typeof GradientColorsSchema>

/** A deck of the public library. */
export const LibraryDeckSchema = assign(
  BaseSharedDeckSchema,
  type({
    seoDescription: nullable(string()),
    slug: string(),
    downloadsCount: number(),
    category: nullable(string()),
    language: optional(string()),
    isIndexable: boolean(),
    studiersCount: number(),
    reviewsCount: number(),
    sharingLink: string(),
    iconUrl: nullable(string()),
    rating: LibraryDeckRatingSchema,
    gradientColors: nullable(GradientColorsSchema),
  }),
)
export type LibraryDeck = Infer<typeof LibraryDeckSchema>
export type LibraryDeckId = LibraryDeck['id']

export const LibraryDeckReviewSchema = type({
  id: number(),
  rating: number(),
  comment: nullable(string()),
  createdAt: string(),
  author: AnySharedDeckAuthorSchema,
})
export type LibraryDeckReview = Infer<typeof LibraryDeckReviewSchema>

export const LibraryCategorySchema = type({
  key: string(),
  name: string(),
  iconUrl: nullable(string()),
  listIconUrl: nullable(string()),
  gradientColors: nullable(GradientColorsSchema),
})
export type LibraryCategory = Infer<typeof LibraryCategorySchema>

export const LibrarySubcategorySchema = type({ id: string(), name: string() })
export type LibrarySubcategory = Infer<typeof LibrarySubcategorySchema>

/** A section of the library's front page. */
export const CategorizedLibraryDecksSchema = type({
  id: number(),
  category: LibraryCategorySchema,
  totalDecksCount: number(),
  decks: array(LibraryDeckSchema),
})
export type CategorizedLibraryDecks = Infer<typeof CategorizedLibraryDecksSchema>

export const LibraryDecksWithSubcategoriesSchema = type({
  id: string(),
  name: string(),
  subcategories: array(LibrarySubcategorySchema),
  description: nullable(string()),
  decks: array(LibraryDeckSchema),
})
