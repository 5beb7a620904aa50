import type { SessionKey, StudySession } from './StudySession'

/** A screen may come back to cards that it had loaded before another deck was looked at. */
const KEPT_SESSIONS = 4

/** The sessions that were used last. Cards loaded for one are never shown in another. */
export class SessionCache {
  private readonly sessions = new Map<string, StudySession>()

  get({ deckId, learnStartTimestamp }: SessionKey, create: () => StudySession): StudySession {
    const name = `${deckId} ${learnStartTimestamp}`
    const session = this.sessions.get(name) ?? create()
    this.sessions.delete(name)
    this.sessions.set(name, session)
    const [oldest] = this.sessions.keys()
    if (this.sessions.size > KEPT_SESSIONS && oldest) this.sessions.delete(oldest)
    return session
  }

  clear() {
    this.sessions.clear()
  }
}
