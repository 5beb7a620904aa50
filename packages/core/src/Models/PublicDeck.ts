import { type Infer, number, string, type } from 'superstruct'
import { DeckRevisionStatus, PublicDeckStatus } from './DeckEnums'
import { enumOf } from './enumOf'

export const DeckRevisionIdSchema = number()
export type DeckRevisionId = Infer<typeof DeckRevisionIdSchema>

/** The deck's entry in the public library. */
export const PublicDeckSchema = type({
  id: number(),
  url: string(),
  name: string(),
  description: string(),
  status: enumOf(PublicDeckStatus),
  deckRevisionId: DeckRevisionIdSchema,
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
