import { baseCallAPI } from '@core/API/callAPI'
import { createSilentError } from '@core/API/handleFailure'
import { SessionIdentity } from '@core/API/SessionIdentity'
import type { DeckId } from '@core/Models/Deck'
import type {
  learnFreezeCardAction,
  learnRemoveCardAction,
  learnUndoAction,
  learnUpdateCardAction,
  loadLearningDataAction,
  logCardReviewedAction,
  moveCardAction,
} from './LearningActions'
import { LearningAPI } from './LearningAPI'
import { OnlineSession } from './OnlineSession'

/** What an action asks for, less its callback. */
type Step<Creator extends (...args: never[]) => { payload: object }> = Omit<
  ReturnType<Creator>['payload'],
  'onComplete'
>

/** A screen may come back to cards that it had loaded before another deck was looked at. */
const KEPT_SESSIONS = 4
const sessions = new Map<string, OnlineSession>()

/** Cards loaded for one session are never shown in another. */
function getSession({ deckId, learnStartTimestamp }: { deckId: DeckId; learnStartTimestamp: number }) {
  const key = `${deckId} ${learnStartTimestamp}`
  const session = sessions.get(key) ?? new OnlineSession(deckId, learnStartTimestamp)
  sessions.delete(key)
  sessions.set(key, session)
  const [oldest] = sessions.keys()
  if (sessions.size > KEPT_SESSIONS && oldest) sessions.delete(oldest)
  return session
}

/** Study against the service, with the next cards loaded ahead. */
export const LAOnlineLearningService = {
  forgetSessions: () => sessions.clear(),

  async loadLearningData({ isSilent = true, ...session }: Step<typeof loadLearningDataAction>) {
    const user = SessionIdentity.getCurrent()
    await baseCallAPI(LearningAPI.loadAheadNotifyLearningStarted, session.deckId, session.learnStartTimestamp)
    // The cards would be asked for in the name of whoever has signed in meanwhile.
    if (!SessionIdentity.isCurrent(user)) return { error: createSilentError() }
    return getSession(session).load(isSilent)
  },

  logCardReview: ({ reviewedCard, ...session }: Step<typeof logCardReviewedAction>) =>
    getSession(session).answer(reviewedCard),

  undo: (session: Step<typeof learnUndoAction>) =>
    getSession(session).change(() => LearningAPI.undo(session.deckId, session.learnStartTimestamp)),

  removeCard: ({ id, ...session }: Step<typeof learnRemoveCardAction>) =>
    getSession(session).change(
      () => LearningAPI.removeCard(id, session.deckId, session.learnStartTimestamp),
      { isDoneWhenMissing: true },
    ),

  freezeCard: ({ noteId, ...session }: Step<typeof learnFreezeCardAction>) =>
    getSession(session).change(() => LearningAPI.freezeCard(noteId, session.deckId)),

  moveCard: ({ id, destinationDeckId, ...session }: Step<typeof moveCardAction>) =>
    getSession(session).change(() => LearningAPI.moveCard(id, session.deckId, destinationDeckId)),

  updateCard: ({ id, ...step }: Step<typeof learnUpdateCardAction>) =>
    getSession(step).change(() => LearningAPI.updateCard(id, step, step.learnStartTimestamp)),
}
