import { array, type Infer, number, object, optional, string } from 'superstruct'
import { CardSchema } from './Card'

/** The year in review. */
export const WrappedDataSchema = object({
  activeDaysCount: number(),
  longestStreak: number(),
  mostProductiveDay: object({ date: number(), count: number() }),
  mostProductiveDecks: array(object({ deck_name: string(), count: number() })),
  /** Left out if the user knew every card. */
  mostChallengedCard: optional(CardSchema),
  collaboratorsCount: number(),
  attachmentsCount: number(),
  studiedCardsCount: number(),
  createdCardsCount: number(),
  daysWithUs: number(),
})
export type WrappedData = Infer<typeof WrappedDataSchema>
