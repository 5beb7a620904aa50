import {
  array,
  boolean,
  enums,
  type Infer,
  literal,
  nullable,
  number,
  object,
  optional,
  record,
  Struct,
  string,
  type,
  union,
} from 'superstruct'
import { DeckIdSchema } from './Deck'
import { DeckTemplateFieldIdSchema } from './DeckTemplate'
import { either } from './either'
import { enumOf, type ValueOf } from './enumOf'
import { NoteOrCardImageOcclusionSchema } from './ImageOcclusion'
import { LearningState } from './LearningState'
import { replaced } from './replaced'

export const NoteOrCardIdSchema = union([number(), string()])
export type NoteOrCardId = Infer<typeof NoteOrCardIdSchema>

export const NoteIdSchema = union([number(), string()])
export type NoteId = Infer<typeof NoteIdSchema>

export const NoteOrCardFieldIdSchema = DeckTemplateFieldIdSchema
export type NoteOrCardFieldId = Infer<typeof NoteOrCardFieldIdSchema>

/** The HTML of each field. */
export const NoteOrCardFieldsSchema = record(NoteOrCardFieldIdSchema, string())
export type NoteOrCardFields = Infer<typeof NoteOrCardFieldsSchema>

export const NoteOrCardFieldAttachmentType = { image: 'image' } as const
export type NoteOrCardFieldAttachmentType = ValueOf<typeof NoteOrCardFieldAttachmentType>

export const NoteOrCardFieldAttachmentIdSchema = union([string(), number()])
export type NoteOrCardFieldAttachmentId = Infer<typeof NoteOrCardFieldAttachmentIdSchema>

const AttachmentRecordSchema = type({
  id: NoteOrCardFieldAttachmentIdSchema,
  io: NoteOrCardImageOcclusionSchema,
})

/** Older attachments are plain ids, from the time before masks. */
const toAttachmentRecord = (stored: unknown) =>
  typeof stored === 'object' ? stored : { id: stored, io: { hideAll: false, masks: [] } }

export const NoteOrCardBaseFieldAttachmentSchema = new Struct({
  ...AttachmentRecordSchema,
  coercer: (value, context) => AttachmentRecordSchema.coercer(toAttachmentRecord(value), context),
})
export type NoteOrCardBaseFieldAttachment = Infer<typeof NoteOrCardBaseFieldAttachmentSchema>

export const NoteOrCardBaseFieldAttachmentsMapSchema = record(
  NoteOrCardFieldIdSchema,
  array(NoteOrCardBaseFieldAttachmentSchema),
)
export type NoteOrCardBaseFieldAttachmentsMap = Infer<typeof NoteOrCardBaseFieldAttachmentsMapSchema>

export const ImageUrlSchema = string()

/** By attachment id, or by field id for fields with a single attachment. */
export const NoteOrCardFieldAttachmentUrlsSchema = record(string(), ImageUrlSchema)
export type NoteOrCardFieldAttachmentUrls = Infer<typeof NoteOrCardFieldAttachmentUrlsSchema>

export const NoteOrCardLabelSchema = either(
  'type',
  'cloze',
  type({ type: literal('cloze'), index: optional(number()) }),
  type({ type: nullable(literal('reversed')) }),
)

export const NoteOrCardSourceSchema = optional(
  replaced(nullable(enums(['added', 'imported', 'duplicated', 'ai_generated'])), '', () => null),
)

export const NotesSorting = {
  NextReview: 'nextReview',
  Newest: 'newest',
  Oldest: 'oldest',
  AZ: 'aZ',
  ZA: 'zA',
} as const
export type NotesSorting = ValueOf<typeof NotesSorting>

const NotePreviewSchema = object({ preview: string() })

export const NoteSchema = type({
  id: string(),
  front: NotePreviewSchema,
  back: NotePreviewSchema,
  hasImage: boolean(),
  hasAudio: boolean(),
  fields: NoteOrCardFieldsSchema,
  fieldAttachmentsMap: NoteOrCardBaseFieldAttachmentsMapSchema,
  fieldAttachmentUrls: NoteOrCardFieldAttachmentUrlsSchema,
  /** In unix seconds. */
  nextReviewAt: nullable(number()),
  label: NoteOrCardLabelSchema,
  numberOfCards: number(),
  learningState: nullable(enumOf(LearningState)),
  isFrozen: boolean(),
  rootDeckId: nullable(DeckIdSchema),
  source: NoteOrCardSourceSchema,
})
export type Note = Infer<typeof NoteSchema>
