import type { Deck } from '@core/Models/Deck'
import type { getLearnDeckType } from '@core/Store/Decks/Rules/getLearnDeckType'

/** The properties that all events of a session share, under their analytics names. */
export type LearnEventData = {
  deck_type: ReturnType<typeof getLearnDeckType>
  deck_source: Deck['source']
  type: Deck['algorithmType']
  same_day_learning: boolean
  hour_of_day: number
  /** -1 in the first session. */
  days_since_last_learn: number
  hours_since_last_learn: number
  preset_id: Deck['cardPresetId']
}
