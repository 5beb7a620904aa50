import { randomBytes } from 'node:crypto'
import type { DatabaseSync } from 'node:sqlite'
import { isDeepStrictEqual } from 'node:util'
import { sign, verify } from 'hono/jwt'
import { getTime } from '../Server/getTime.ts'
import type { ServiceContext } from '../Server/ServiceContext.ts'
import { createClaims } from './createClaims.ts'
import type { UserRow } from './UserRow.ts'
import { checkIsGuest, loadUser } from './users.ts'

/** One sign-in on one device. It lasts while its token is renewed, until a sign-out or a new password. */
export interface Session {
  id: string
  userId: number
  issuedAt: number
  /** What the token says of its user. */
  claims: Record<string, unknown>
}

/** Whoever stays away for longer signs in again. */
export const LONGEST_ABSENCE = 365 * 24 * 60 * 60

const NAME = 'signing_key'

/** Called at the start, before any request. Tokens stay good for as long as the data folder lives. */
export function createSigningKey(db: DatabaseSync) {
  db.prepare('INSERT OR IGNORE INTO settings VALUES (?, ?)').run(NAME, randomBytes(32).toString('hex'))
}

const keys = new WeakMap<DatabaseSync, string>()

export function getSigningKey(db: DatabaseSync): string {
  const known = keys.get(db)
  if (known) return known
  const key = String(db.prepare('SELECT value FROM settings WHERE name = ?').get(NAME)?.value)
  keys.set(db, key)
  return key
}

/** A token with the user's claims as they are now. */
export async function createAccessToken(c: ServiceContext, userId: number): Promise<string> {
  const { db, session } = c.var
  const user = loadUser(db, userId)
  if (!user) throw new Error(`There is no user ${userId}`)
  const stamp = {
    iat: getTime(),
    // Tells two tokens of one second apart: the app looks whether a token is new to it.
    jti: randomBytes(6).toString('base64url'),
    session: session?.userId === userId ? session.id : randomBytes(12).toString('base64url'),
    epoch: user.session_epoch,
  }
  return sign({ ...createClaims(c, user), ...stamp }, getSigningKey(db), 'HS256')
}

/** Whether the user has another name, streak or counter by now than the request's token says. */
export function checkIsTokenOutdated(c: ServiceContext, user: UserRow): boolean {
  const known = c.var.session?.claims ?? {}
  return Object.entries(createClaims(c, user)).some(([name, claim]) => !isDeepStrictEqual(claim, known[name]))
}

/** Whose token it is, however old, or undefined when it was not made here or its session has ended. */
export async function readSession(db: DatabaseSync, token: string): Promise<Session | undefined> {
  // A token "from the future" was made here too, before this machine's clock was set back. A guest has no other key.
  const rules = { alg: 'HS256', iat: false } as const
  const claims = await verify(token, getSigningKey(db), rules).catch(() => undefined)
  if (typeof claims?.id !== 'number' || typeof claims.iat !== 'number') return
  const user = loadUser(db, claims.id)
  // Data from a backup may have given the number of a lost account to somebody else.
  if (!user || claims.analyticsId !== user.analytics_id) return
  // Tokens from before there were sessions carry neither.
  const id = String(claims.session ?? claims.jti)
  const isEndedByPassword = (claims.epoch ?? 0) !== user.session_epoch && id !== user.kept_session
  if (isEndedByPassword || db.prepare('SELECT 1 FROM ended_sessions WHERE id = ?').get(id)) return
  return { id, userId: user.id, issuedAt: claims.iat, claims }
}

/** A guest has no other way back to the cards than the token, so it can be renewed at any age. */
export function checkIsRenewable(db: DatabaseSync, { userId, issuedAt }: Session): boolean {
  const user = loadUser(db, userId)
  return user !== undefined && (issuedAt + LONGEST_ABSENCE > getTime() || checkIsGuest(db, user))
}
