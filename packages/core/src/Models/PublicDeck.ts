import { type Infer, nullable, number, optional, string, type } from 'superstruct'
import { DeckRevisionStatus, PublicDeckStatus } from './DeckEnums'
import { enumOf } from './enumOf'

export const DeckRevisionIdSchema = number()
export type DeckRevisionId = Infer<typeof DeckRevisionIdSchema>

/** What its owner has offered to the public library. */
export const PublicDeckSchema = type({
  id: number(),
  url: string(),
  name: string(),
  description: string(),
  status: enumOf(PublicDeckStatus),
  deckRevisionId: DeckRevisionIdSchema,
  /** What people find, while another version waits too. */
  liveRevisionId: optional(nullable(DeckRevisionIdSchema)),
  /** Why a version was declined; empty when no reason was given. */
  refusal: optional(nullable(string())),
})
export type PublicDeck = Infer<typeof PublicDeckSchema>

/** Changes made since the revision was published. */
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
