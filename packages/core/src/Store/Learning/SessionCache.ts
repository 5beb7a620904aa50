import type { SessionKey, StudySession } from './StudySession'

/** The user may return to a screen whose cards were loaded before another deck was opened. */
const KEPT_SESSIONS = 4

/** The most recently used sessions. Cards of one session never appear in another. */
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
