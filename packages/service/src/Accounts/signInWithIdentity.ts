import type { DatabaseSync } from 'node:sqlite'
import { findUser } from '../Server/getUser.ts'
import { RequestError } from '../Server/RequestError.ts'
import type { ServiceContext } from '../Server/ServiceContext.ts'
import type { Identity } from './readIdentityToken.ts'
import { findGuest } from './signIn.ts'
import type { UserRow } from './UserRow.ts'
import { checkIsGuest, createUser, findUserByEmail } from './users.ts'

function findOwner(db: DatabaseSync, { provider, subject }: Identity): number | undefined {
  const row = db
    .prepare('SELECT user_id FROM linked_providers WHERE provider = ? AND subject = ?')
    .get(provider, subject)
  return row && Number(row.user_id)
}

function link(db: DatabaseSync, user: UserRow, { provider, subject, email }: Identity, now: number) {
  db.prepare('INSERT OR REPLACE INTO linked_providers VALUES (?, ?, ?, ?)').run(
    provider,
    subject,
    user.id,
    now,
  )
  if (!user.email && email && !findUserByEmail(db, email)) {
    db.prepare('UPDATE users SET email = ? WHERE id = ?').run(email, user.id)
  }
}

/**
 * What the request means depends on who sends it: a full account links the provider, a guest becomes the
 * account or, when the identity is known, moves over to it, and anybody else signs in.
 */
export function signInWithIdentity(c: ServiceContext): { userId: number; isNewUser: boolean } {
  const { db, now, identity } = c.var
  if (!identity) throw new RequestError(422, 'This sign-in could not be confirmed')
  const user = findUser(c) ?? findGuest(c)
  const ownerId = findOwner(db, identity)
  if (user && !checkIsGuest(db, user)) {
    if (ownerId !== undefined && ownerId !== user.id) {
      throw new RequestError(422, 'This sign-in belongs to another account')
    }
    link(db, user, identity, now)
    return { userId: user.id, isNewUser: false }
  }
  if (ownerId !== undefined) return { userId: ownerId, isNewUser: false }

  const newcomer = user ?? createUser(db, now)
  link(db, newcomer, identity, now)
  return { userId: newcomer.id, isNewUser: true }
}
