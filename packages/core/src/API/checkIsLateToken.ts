import { jwtDecode } from 'jwt-decode'

/** In seconds. No request takes longer, even with retries, so an older token means that the clock was set back. */
const LONGEST_REQUEST = 10 * 60

/** When the token was made, and how many passwords the user had set before. */
function readStamp(token: string | undefined) {
  try {
    const { iat = Number.NaN, epoch = 0 } = jwtDecode<{ iat?: number; epoch?: number }>(token ?? '')
    return { iat, epoch }
  } catch {
    return { iat: Number.NaN, epoch: Number.NaN }
  }
}

/**
 * Tokens contain the user's data at the time of their creation. A token that arrives after a newer one would restore an
 * old name or streak, and one from before a new password the session that is about to end.
 */
export function checkIsLateToken(token: string, heldToken: string | undefined): boolean {
  const [stamp, held] = [readStamp(token), readStamp(heldToken)]
  if (stamp.epoch !== held.epoch) return stamp.epoch < held.epoch
  const age = held.iat - stamp.iat
  return age > 0 && age < LONGEST_REQUEST
}
