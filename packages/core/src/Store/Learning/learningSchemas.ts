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

/** Why there is no card to show. */
export const LearningDataErrorType = {
  emptyDeck: 'emptyDeck',
  allCardsLearned: 'allCardsLearned',
} as const
export type LearningDataErrorType = ValueOf<typeof LearningDataErrorType>

const anyCardFields = {
  isUndoActionAvailable: boolean(),
  card: CardSchema,
  errorType: literal(null),
  /** The one behind it, where it is known, so that it can be laid out ahead. */
  upcomingCard: optional(CardSchema),
  /** From a session without the service, which alone can change cards. */
  isFromDevice: optional(boolean()),
}

const RepetitionCardDataSchema = type({
  ...anyCardFields,
  algorithmType: literal(AlgorithmType.spacedRepetition),
  answerButtons: array(CardAnswerButtonSchema),
  /** Still to study: new, learning and graduated cards. */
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

/** What each step of a session ends in: the card to show next, or why there is none. */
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
  /** As the card was served. Together with the id it tells one showing of a card from the next. */
  nextReviewAt: nullable(number()),
  reviewDurationMs: number(),
})
export type ReviewedCard = Infer<typeof ReviewedCardSchema>

export type LearningResult = Result<LearningData>
