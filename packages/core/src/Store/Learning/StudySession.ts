import type { APIResult } from '@core/API/types'
import type { DeckId } from '@core/Models/Deck'
import type { LearningData, LearningResult, ReviewedCard } from './learningSchemas'

/** Identifies a session: a deck, and the unix time in seconds at which its study began. */
export type SessionKey = { deckId: DeckId; learnStartTimestamp: number }

/** A study session of one deck, online or offline. Each step returns the next card. */
export type StudySession = {
  load: (options?: { isSilent?: boolean }) => Promise<LearningResult>
  answer: (reviewedCard: ReviewedCard) => Promise<LearningResult>
  /** Undoes the latest answer. */
  undo: () => Promise<LearningResult>
  /**
   * Makes a change on the service that affects the cards to study. With `isDoneWhenMissing` a missing target counts as
   * success, since an earlier attempt may have worked and lost its answer.
   */
  change: (
    request: () => Promise<APIResult<LearningData>>,
    options?: { isDoneWhenMissing?: boolean },
  ) => Promise<LearningResult>
}
