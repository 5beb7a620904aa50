import { getTime } from '../Server/getTime.ts'
import type { ServiceContext } from '../Server/ServiceContext.ts'
import { LONGEST_ABSENCE } from './accessToken.ts'

/** Signs out: the token becomes invalid, and the device can no longer restore the account. */
export function endSession({ var: { db, session, deviceId } }: ServiceContext) {
  if (!session) return
  const now = getTime()
  db.prepare('DELETE FROM ended_sessions WHERE ended_at < ?').run(now - LONGEST_ABSENCE)
  db.prepare('INSERT OR IGNORE INTO ended_sessions VALUES (?, ?)').run(session.id, now)
  // The device also stops getting this user's messages.
  for (const table of ['user_devices', 'push_devices']) {
    db.prepare(`DELETE FROM ${table} WHERE user_id = ? AND device_id = ?`).run(session.userId, deviceId ?? '')
  }
}

/**
 * Gives the account the request's new password. That ends every other way in: sessions and devices elsewhere, and
 * links to set another one.
 */
export function setPassword(
  { var: { db, session, deviceId, passwordHash } }: ServiceContext,
  userId: number,
) {
  if (!passwordHash) throw new Error('"registerPasswordWork" has to hash the new password first')
  const isOwnSession = session?.userId === userId
  db.prepare(`
    UPDATE users SET password_hash = ?, session_epoch = session_epoch + 1, kept_session = ? WHERE id = ?`).run(
    passwordHash,
    isOwnSession ? session.id : null,
    userId,
  )
  db.prepare('DELETE FROM user_devices WHERE user_id = ? AND device_id <> ?').run(
    userId,
    isOwnSession && deviceId ? deviceId : '',
  )
  db.prepare('DELETE FROM password_resets WHERE user_id = ?').run(userId)
}
