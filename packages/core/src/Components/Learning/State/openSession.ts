import type { DeckId } from '@core/Models/Deck'
import type { LearningCardData } from '@core/Store/Learning/learningSchemas'

/** `learnStartTimestamp`, in unix seconds, identifies the session. */
export type OpenSession = { deckId: DeckId; data: LearningCardData; learnStartTimestamp: number }

let session: OpenSession | undefined

/** Keeps the first card, which the previous screen has loaded, so that study opens with it. */
export const setOpenSession = (opened: OpenSession | undefined) => {
  session = opened
}
export const getOpenSession = (deckId: DeckId) => (session?.deckId === deckId ? session : undefined)
