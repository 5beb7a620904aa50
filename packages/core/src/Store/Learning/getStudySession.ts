import { IS_WEB } from '@core/Platform/Flags'
import { selectDeck, selectRootDeck } from '../Decks/DecksSelectors'
import { TravellingSession } from '../Offline/TravellingSession'
import { StoreRegistry } from '../Utils/StoreRegistry'
import { forgetOnlineSessions, getOnlineSession } from './OnlineSession'
import { SessionCache } from './SessionCache'
import type { SessionKey, StudySession } from './StudySession'

const travellingSessions = new SessionCache()

export function forgetStudySessions() {
  forgetOnlineSessions()
  travellingSessions.clear()
}

/** Returns the session for a step. The session of a downloaded deck also works offline. */
export function getStudySession(key: SessionKey): StudySession {
  const state = StoreRegistry.getStore().getState()
  const deck = selectDeck(key.deckId)(state)
  if (IS_WEB || !deck || !selectRootDeck(deck)(state)?.offlineModeEnabled) return getOnlineSession(key)
  return travellingSessions.get(key, () => new TravellingSession(deck, key))
}
