import { createHash } from 'node:crypto'
import type { DatabaseSync } from 'node:sqlite'
import { createLinkToken } from '../Server/createLinkToken.ts'
import { getTime } from '../Server/getTime.ts'
import { RequestError } from '../Server/RequestError.ts'

const LIFETIME = 60 * 60

const hash = (token: string) => createHash('sha256').update(token).digest('hex')

export function createPasswordReset(db: DatabaseSync, userId: number): string {
  const token = createLinkToken()
  // Earlier links stay valid: a stranger's request must not end the link that the user has just opened.
  db.prepare('DELETE FROM password_resets WHERE expires_at < ?').run(getTime())
  db.prepare('INSERT INTO password_resets VALUES (?, ?, ?)').run(hash(token), userId, getTime() + LIFETIME)
  return token
}

/** The user who may set a new password with this token. */
export function readPasswordReset(db: DatabaseSync, token: string): number {
  const row = db
    .prepare('SELECT user_id FROM password_resets WHERE token_hash = ? AND expires_at >= ?')
    .get(hash(token), getTime())
  if (!row) throw new RequestError(404, 'This link has expired', 'Please ask for a new one.')
  return Number(row.user_id)
}
