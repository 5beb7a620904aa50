import type { DeckId } from '@core/Models/Deck'
import type { LearningCardData } from '@core/Store/Learning/learningSchemas'

/** `learnStartTimestamp`, in unix seconds, names the session. */
export type OpenSession = { deckId: DeckId; data: LearningCardData; learnStartTimestamp: number }

let session: OpenSession | undefined

/** What the screen before study has loaded, so that the first card is there when study opens. */
export const setOpenSession = (opened: OpenSession | undefined) => {
  session = opened
}
export const getOpenSession = (deckId: DeckId) => (session?.deckId === deckId ? session : undefined)
