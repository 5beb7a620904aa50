import { CardProgressesMetadataSchema } from '@core/Models/Card'
import { CardAnswerButtonType } from '@core/Models/CardAnswerButton'
import { enumOf } from '@core/Models/enumOf'
import { array, type Infer, nullable, number, object, string } from 'superstruct'

export const CardProgressesMetadataAPIResponseSchema = array(CardProgressesMetadataSchema)

const ReviewHistorySchema = object({
  answer: enumOf(CardAnswerButtonType),
  /** In unix seconds. */
  time: number(),
  /** The new interval as a text for the user. */
  interval: nullable(string()),
  reviewDurationMs: nullable(number()),
})
export const CardProgressesReviewHistoryAPIResponseSchema = array(ReviewHistorySchema)

/** `id` equals the time, as a key for lists. */
export type ReviewHistoryEntry = Infer<typeof ReviewHistorySchema> & { id: number }
