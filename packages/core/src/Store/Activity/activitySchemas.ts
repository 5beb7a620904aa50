import { array, boolean, type Infer, string, type } from 'superstruct'

export const ActiveDaySchema = type({
  /** The user's calendar day, "YYYY-MM-DD". */
  date: string(),
  /** True if a streak freeze covered the day, false if the user studied. */
  freeze: boolean(),
})
export type ActiveDay = Infer<typeof ActiveDaySchema>

export const ActiveDaysAPIResponseSchema = array(ActiveDaySchema)
