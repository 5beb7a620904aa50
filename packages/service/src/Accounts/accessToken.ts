import { randomBytes } from 'node:crypto'
import type { DatabaseSync } from 'node:sqlite'
import { sign, verify } from 'hono/jwt'
import { getTime } from '../Server/getTime.ts'
import type { ServiceContext } from '../Server/ServiceContext.ts'
import { createClaims } from './createClaims.ts'
import { loadUser } from './users.ts'

const keys = new WeakMap<DatabaseSync, string>()

/**
 * Made at the first start, before any request: a change that is taken back would take the new key along, and with it
 * every guest's account. Tokens stay good for as long as the data folder lives.
 */
export function getSigningKey(db: DatabaseSync): string {
  const known = keys.get(db)
  if (known) return known
  const name = 'signing_key'
  db.prepare('INSERT OR IGNORE INTO settings VALUES (?, ?)').run(name, randomBytes(32).toString('hex'))
  const key = String(db.prepare('SELECT value FROM settings WHERE name = ?').get(name)?.value)
  keys.set(db, key)
  return key
}

/** A token with the user's claims as they are now. */
export async function createAccessToken(c: ServiceContext, userId: number): Promise<string> {
  const { db } = c.var
  const user = loadUser(db, userId)
  if (!user) throw new Error(`There is no user ${userId}`)
  // The nonce tells two tokens of one second apart: the app looks whether a token is new to it.
  const stamp = { iat: getTime(), jti: randomBytes(6).toString('base64url') }
  return sign({ ...createClaims(c, user), ...stamp }, getSigningKey(db), 'HS256')
}

/** Whom a token was made for, or undefined when it was not made here. */
export async function readAccessToken(db: DatabaseSync, token: string) {
  try {
    const { id, iat } = await verify(token, getSigningKey(db), 'HS256')
    return typeof id === 'number' && typeof iat === 'number' ? { userId: id, issuedAt: iat } : undefined
  } catch {
    return undefined
  }
}
