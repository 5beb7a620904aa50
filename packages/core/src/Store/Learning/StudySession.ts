import type { APIResult } from '@core/API/types'
import type { DeckId } from '@core/Models/Deck'
import type { LearningData, LearningResult, ReviewedCard } from './learningSchemas'

/** Names a sitting: one deck, studied since `learnStartTimestamp` (unix seconds). */
export type SessionKey = { deckId: DeckId; learnStartTimestamp: number }

/** One sitting over one deck, wherever its cards come from. Each step ends in the card to show next. */
export type StudySession = {
  load: (options?: { isSilent?: boolean }) => Promise<LearningResult>
  answer: (reviewedCard: ReviewedCard) => Promise<LearningResult>
  /** Takes the latest answer back. */
  undo: () => Promise<LearningResult>
  /**
   * Carries out a change on the service that may leave other cards to study, or the same ones in another form. With
   * `isDoneWhenMissing` it is done when there is nothing left to change: an earlier attempt may have worked and lost
   * its answer.
   */
  change: (
    request: () => Promise<APIResult<LearningData>>,
    options?: { isDoneWhenMissing?: boolean },
  ) => Promise<LearningResult>
}
