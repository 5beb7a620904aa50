import { jwtDecode } from 'jwt-decode'

/** One user's stay, from the sign-in to the sign-out. A renewed token does not end it. */
export type Session = { userId?: unknown }

/** Before the first look into the secure store nobody knows whose session it is. */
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
 * Answers may come back when their user has signed out, or when another one has signed in. Whoever acts on
 * an answer notes the session before the request and compares it afterwards: tokens, sign-outs and
 * repetitions of an earlier session are dropped. `TokenStorage` keeps the identity up to date.
 */
export const SessionIdentity = {
  getCurrent: () => current,
  isCurrent: (session: Session) => session === current,
  /** True when the session belonged to a user who is no longer the one signed in. */
  isOver: (session: Session) => session !== current && session.userId !== undefined,

  /** Whether a token, or none, still belongs to whoever is signed in here. */
  checkIsSameUser: (token: string | undefined) => !isKnown || getUserId(token) === current.userId,

  /** Called with every token that is stored or found, and with nothing when none was found. */
  noteToken(token: string | undefined) {
    const userId = getUserId(token)
    if (!isKnown) current.userId = userId
    else if (current.userId !== userId) current = { userId }
    isKnown = true
  },
  /** A sign-out always ends the session, even if the same user comes back. */
  end() {
    isKnown = true
    current = {}
  },
}
