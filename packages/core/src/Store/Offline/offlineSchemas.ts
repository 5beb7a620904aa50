import { CardSchema } from '@core/Models/Card'
import { CardAnswerButtonSchema } from '@core/Models/CardAnswerButton'
import { DeckIdSchema } from '@core/Models/Deck'
import { AlgorithmType } from '@core/Models/DeckEnums'
import { enumOf } from '@core/Models/enumOf'
import { array, assign, boolean, type Infer, object, omit, optional, string, type } from 'superstruct'

/** A card with everything that offline study needs. */
export const SyncCardSchema = assign(
  omit(CardSchema, ['noteCardsCount']),
  type({
    id: string(),
    rootDeckId: DeckIdSchema,
    algorithmType: enumOf(AlgorithmType),
    answerButtons: array(CardAnswerButtonSchema),
    /** All pictures and sounds of the card. */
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

/** With `force`, `created` contains all cards for the device. */
export const SyncPullResponseSchema = object({ changes: PullChangesSchema, force: optional(boolean()) })
