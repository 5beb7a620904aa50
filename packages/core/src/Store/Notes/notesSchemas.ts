import { BuilderPreviewCardSchema, CardSchema } from '@core/Models/Card'
import { DeckIdSchema } from '@core/Models/Deck'
import { NoteIdSchema, NoteSchema } from '@core/Models/Note'
import { array, type Infer, nullable, number, object, optional, string, type } from 'superstruct'

export const NotesAPIResponseSchema = array(NoteSchema)
export const CardsAPIResponseSchema = array(CardSchema)
export const PreviewDraftNoteAPIResponseSchema = array(BuilderPreviewCardSchema)

/** The ids in the answers to deleting, freezing and unfreezing. */
export const ChangedNotesAPIResponseSchema = object({ notesIds: array(NoteIdSchema) })

/** Without a list, all languages are allowed. */
export const AILanguagesAPIResponseSchema = type({ languages: nullable(array(string())) })

export const AICreateStreamAPIResponseSchema = type({ deckId: DeckIdSchema, streamId: string() })
export const AICancelStreamAPIResponseSchema = type({ noteIds: array(NoteIdSchema) })
export const AICardsGenerationSchema = type({
  notes: array(NoteSchema),
  deckId: DeckIdSchema,
  deckName: string(),
  /** Explains why there are fewer cards than requested. */
  failure: optional(type({ title: string(), body: string() })),
})
export type AICardsGeneration = Infer<typeof AICardsGenerationSchema>

export const ReverseUnreverseNotesAPIResponseSchema = object({ processed: number(), total: number() })
