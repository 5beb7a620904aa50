import { jwtDecode } from 'jwt-decode'

/** In seconds. No request takes longer, even with retries, so an older token means that the clock was set back. */
const LONGEST_REQUEST = 10 * 60

function getIssueTime(token: string | undefined) {
  try {
    return Number(token && jwtDecode(token).iat)
  } catch {
    return Number.NaN
  }
}

/**
 * Tokens contain the user's data at the time of their creation. A token that arrives after a newer one would restore an
 * old name or streak.
 */
export function checkIsLateToken(token: string, heldToken: string | undefined): boolean {
  const age = getIssueTime(heldToken) - getIssueTime(token)
  return age > 0 && age < LONGEST_REQUEST
}
