import type { DatabaseSync } from 'node:sqlite'
import type { UserRow } from '../Accounts/UserRow.ts'
import { getDay } from '../Scheduler/Day.ts'
import { calculateStreak, DAILY_GOAL } from './calculateStreak.ts'

/** The user's streak as of `today`, their calendar day ("YYYY-MM-DD"). */
export function loadStreak(db: DatabaseSync, userId: number, today: string) {
  const days = db
    .prepare('SELECT day FROM user_days WHERE user_id = ? AND studied_cards >= ? ORDER BY day')
    .all(userId, DAILY_GOAL)
  return calculateStreak(
    days.map(({ day }) => String(day)),
    today,
  )
}

/** The streak as the access token carries it. */
export function loadStreakClaim(db: DatabaseSync, user: UserRow, now: number) {
  const today = getDay(now, user.timezone_offset)
  const { freezeDays: _, ...streak } = loadStreak(db, user.id, today)
  return { ...streak, todayShown: user.streak_shown_day === today }
}
