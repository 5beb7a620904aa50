import { jwtDecode } from 'jwt-decode'

/** Seconds. With its repetitions no request takes longer. A token older than that tells of a clock that was set back. */
const LONGEST_REQUEST = 10 * 60

function getIssueTime(token: string | undefined) {
  try {
    return Number(token && jwtDecode(token).iat)
  } catch {
    return Number.NaN
  }
}

/**
 * Every token tells of the user as they were when it was made. One that was on its way while a newer one came would
 * take back a new name or the day's streak.
 */
export function checkIsLateToken(token: string, heldToken: string | undefined): boolean {
  const age = getIssueTime(heldToken) - getIssueTime(token)
  return age > 0 && age < LONGEST_REQUEST
}
