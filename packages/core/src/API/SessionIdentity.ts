import { jwtDecode } from 'jwt-decode'

/** The time between a user's sign-in and sign-out. Renewing the token does not end it. */
export type Session = { userId?: unknown }

/** False until the secure store has been read. */
let isKnown = false
let current: Session = {}

function getUserId(token: string | undefined): unknown {
  if (!token) return undefined
  try {
    return jwtDecode<{ id?: unknown }>(token).id
  } catch {
    return undefined
  }
}

/**
 * Answers may arrive after their user has signed out or another one has signed in. Code that handles an answer reads
 * the session before the request and compares it afterwards; tokens, sign-outs and retries of an earlier session are
 * dropped. `TokenStorage` updates the identity.
 */
export const SessionIdentity = {
  getCurrent: () => current,
  isCurrent: (session: Session) => session === current,
  /** True if the session's user is no longer signed in. */
  isOver: (session: Session) => session !== current && session.userId !== undefined,

  /** Whether a token, or none, belongs to the current user. */
  checkIsSameUser: (token: string | undefined) => !isKnown || getUserId(token) === current.userId,

  /** Called with each token that is stored or found, and with undefined if none was found. */
  noteToken(token: string | undefined) {
    const userId = getUserId(token)
    if (!isKnown) current.userId = userId
    else if (current.userId !== userId) current = { userId }
    isKnown = true
  },
  /** Always ends the session, even if the same user returns. */
  end() {
    isKnown = true
    current = {}
  },
}
