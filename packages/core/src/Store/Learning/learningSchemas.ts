import { CardSchema } from '@core/Models/Card'
import { CardAnswerButtonSchema, CardAnswerButtonType } from '@core/Models/CardAnswerButton'
import { AlgorithmType } from '@core/Models/DeckEnums'
import { enumOf, type ValueOf } from '@core/Models/enumOf'
import type { Result } from '@core/Store/Utils/Completion'
import {
  array,
  boolean,
  type Infer,
  literal,
  nullable,
  number,
  object,
  optional,
  type,
  union,
} from 'superstruct'

/** The reasons why there is no card. */
export const LearningDataErrorType = {
  emptyDeck: 'emptyDeck',
  allCardsLearned: 'allCardsLearned',
} as const
export type LearningDataErrorType = ValueOf<typeof LearningDataErrorType>

const anyCardFields = {
  isUndoActionAvailable: boolean(),
  card: CardSchema,
  errorType: literal(null),
  /** The next card, if it is known, so that it can be prepared. */
  upcomingCard: optional(CardSchema),
  /** True for offline sessions, in which cards cannot be changed. */
  isFromDevice: optional(boolean()),
}

const RepetitionCardDataSchema = type({
  ...anyCardFields,
  algorithmType: literal(AlgorithmType.spacedRepetition),
  answerButtons: array(CardAnswerButtonSchema),
  /** The cards left to study: new, learning and graduated. */
  topCounters: array(number()),
})

const SpeedCardDataSchema = type({
  ...anyCardFields,
  algorithmType: literal(AlgorithmType.speedLearning),
  topCounters: literal(null),
})

const NoCardDataSchema = type({
  isUndoActionAvailable: boolean(),
  algorithmType: enumOf(AlgorithmType),
  errorType: enumOf(LearningDataErrorType),
})

/** The result of each step of a session: the next card, or the reason why there is none. */
export const LearningDataSchema = union([RepetitionCardDataSchema, SpeedCardDataSchema, NoCardDataSchema])
export type LearningData = Infer<typeof LearningDataSchema>
export type LearningCardData = Extract<LearningData, { errorType: null }>

const QueuedCardSchema = type({ card: CardSchema, answerButtons: array(CardAnswerButtonSchema) })
export type QueuedCard = Infer<typeof QueuedCardSchema>

export const LearnLoadAheadCardsAPIResponseSchema = object({
  cards: array(QueuedCardSchema),
  topCounters: nullable(array(number())),
  isUndoActionAvailable: boolean(),
})
export type CardsBatch = Infer<typeof LearnLoadAheadCardsAPIResponseSchema>

/** One grade. */
export const ReviewedCardSchema = type({
  cardId: CardSchema.schema.id,
  answer: enumOf(CardAnswerButtonType),
  /** The due date with which the card was served. Together with the id it identifies one showing of the card. */
  nextReviewAt: nullable(number()),
  reviewDurationMs: number(),
})
export type ReviewedCard = Infer<typeof ReviewedCardSchema>

export type LearningResult = Result<LearningData>
