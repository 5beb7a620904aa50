import {
  array,
  assign,
  boolean,
  enums,
  type Infer,
  nullable,
  number,
  object,
  omit,
  optional,
  string,
  type,
} from 'superstruct'
import { DeckIdSchema } from './Deck'
import { DeckTemplateIdSchema } from './DeckTemplate'
import { enumOf, type ValueOf } from './enumOf'
import { LearningState } from './LearningState'
import {
  NoteOrCardBaseFieldAttachmentsMapSchema,
  NoteOrCardFieldAttachmentUrlsSchema,
  NoteOrCardFieldsSchema,
  NoteOrCardIdSchema,
  NoteOrCardLabelSchema,
  NoteOrCardSourceSchema,
} from './Note'

export const CardSideKey = { front: 'front_side', back: 'back_side' } as const
export type CardSideKey = ValueOf<typeof CardSideKey>

export const CardSideSchema = object({ tts: string(), rawHtml: string(), preview: string() })
export type CardSide = Infer<typeof CardSideSchema>

/** Parts play in the order of `string_index`. Those without a file yet are skipped. */
const CardSpeechPartSchema = object({
  string_index: number(),
  text: string(),
  audio_file: nullable(string()),
  state: enums(['pending', 'generated', 'failed']),
  language: string(),
})
export type CardSpeechPart = Infer<typeof CardSpeechPartSchema>

export const CardTextToSpeechMapSchema = object({
  front: array(CardSpeechPartSchema),
  back: array(CardSpeechPartSchema),
})
export type CardTextToSpeechMap = Infer<typeof CardTextToSpeechMapSchema>

export const CardSchema = type({
  /** For image occlusion it ends in "-" and a number n; the card then asks the masks of group n + 1. */
  id: NoteOrCardIdSchema,
  front: CardSideSchema,
  back: CardSideSchema,
  hasAudio: boolean(),
  hasImage: boolean(),
  label: NoteOrCardLabelSchema,
  /** In unix seconds. */
  nextReviewAt: nullable(number()),
  fields: NoteOrCardFieldsSchema,
  fieldAttachmentsMap: NoteOrCardBaseFieldAttachmentsMapSchema,
  fieldAttachmentUrls: NoteOrCardFieldAttachmentUrlsSchema,
  textToSpeechMap: CardTextToSpeechMapSchema,
  templateId: DeckTemplateIdSchema,
  isReversed: boolean(),
  learningState: enumOf(LearningState),
  libraryNoteId: string(),
  rootDeckId: nullable(DeckIdSchema),
  noteCardsCount: number(),
  /** The picture whose masks the card asks. */
  maskedPictureId: optional(string()),
  deckId: DeckIdSchema,
  source: NoteOrCardSourceSchema,
})
export type Card = Infer<typeof CardSchema>

/** A card of a draft in the editor, which may not have a saved note yet. */
export const BuilderPreviewCardSchema = assign(
  omit(CardSchema, ['libraryNoteId']),
  type({ libraryNoteId: nullable(string()) }),
)
export type BuilderPreviewCard = Infer<typeof BuilderPreviewCardSchema>

export const CardProgressesMetadataSchema = type({
  id: NoteOrCardIdSchema,
  deckId: DeckIdSchema,
  /** In unix seconds, like `nextReviewAt`. */
  createdAt: number(),
  nextReviewAt: nullable(number()),
  learningState: enumOf(LearningState),
  /** In minutes. */
  interval: nullable(number()),
  reviewCount: number(),
  /** In percent. */
  easeFactor: nullable(number()),
  /** In milliseconds. */
  avgReviewTime: nullable(number()),
})
export type CardProgressesMetadata = Infer<typeof CardProgressesMetadataSchema>
