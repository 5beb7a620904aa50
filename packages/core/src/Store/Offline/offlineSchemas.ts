import { CardSchema } from '@core/Models/Card'
import { CardAnswerButtonSchema } from '@core/Models/CardAnswerButton'
import { DeckIdSchema } from '@core/Models/Deck'
import { AlgorithmType } from '@core/Models/DeckEnums'
import { enumOf } from '@core/Models/enumOf'
import { array, assign, boolean, type Infer, object, omit, optional, string, type } from 'superstruct'

/** A card with all that it takes to study it without a connection. */
export const SyncCardSchema = assign(
  omit(CardSchema, ['noteCardsCount']),
  type({
    id: string(),
    rootDeckId: DeckIdSchema,
    algorithmType: enumOf(AlgorithmType),
    answerButtons: array(CardAnswerButtonSchema),
    /** Every picture and sound that the card shows or plays. */
    attachmentsUrls: array(string()),
  }),
)
export type SyncCard = Infer<typeof SyncCardSchema>

const PullChangesSchema = object({
  created: optional(array(SyncCardSchema)),
  updated: optional(array(SyncCardSchema)),
  deleted: optional(array(string())),
})
export type PullChanges = Infer<typeof PullChangesSchema>

/** With `force`, `created` is all that the device should hold of the deck. */
export const SyncPullResponseSchema = object({ changes: PullChangesSchema, force: optional(boolean()) })
