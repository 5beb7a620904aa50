import { CardProgressesMetadataSchema } from '@core/Models/Card'
import { CardAnswerButtonType } from '@core/Models/CardAnswerButton'
import { enumOf } from '@core/Models/enumOf'
import { array, type Infer, nullable, number, object, string } from 'superstruct'

export const CardProgressesMetadataAPIResponseSchema = array(CardProgressesMetadataSchema)

const ReviewHistorySchema = object({
  answer: enumOf(CardAnswerButtonType),
  /** Unix seconds. */
  time: number(),
  /** What the review led to, as a text for the user. */
  interval: nullable(string()),
  reviewDurationMs: nullable(number()),
})
export const CardProgressesReviewHistoryAPIResponseSchema = array(ReviewHistorySchema)

/** `id` is the time, for lists. */
export type ReviewHistoryEntry = Infer<typeof ReviewHistorySchema> & { id: number }
