import { boolean, type Infer, nullable, number, optional, string, type } from 'superstruct'
import { DeckRevisionStatus, PublicDeckStatus } from './DeckEnums'
import { enumOf } from './enumOf'

export const DeckRevisionIdSchema = number()
export type DeckRevisionId = Infer<typeof DeckRevisionIdSchema>

/** A deck's state in the public library. */
export const PublicDeckSchema = type({
  id: number(),
  url: string(),
  name: string(),
  description: string(),
  status: enumOf(PublicDeckStatus),
  deckRevisionId: DeckRevisionIdSchema,
  /** The public version. Another one may be waiting for its review. */
  liveRevisionId: optional(nullable(DeckRevisionIdSchema)),
  /** The reason why a version was declined. Empty if none was given. */
  refusal: optional(nullable(string())),
  /** Whether the refusal took the public version out of the library. */
  isTakenOut: optional(boolean()),
})
export type PublicDeck = Infer<typeof PublicDeckSchema>

/** The changes since the version was published. */
export const DeckRevisionChangesSchema = type({
  createdCount: number(),
  updatedCount: number(),
  deletedCount: number(),
})

export const DeckRevisionSchema = type({
  id: DeckRevisionIdSchema,
  deckId: number(),
  status: enumOf(DeckRevisionStatus),
  changes: DeckRevisionChangesSchema,
})
export type DeckRevision = Infer<typeof DeckRevisionSchema>
