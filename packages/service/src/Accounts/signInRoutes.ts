import { literal, optional, record, string, type, union } from 'superstruct'
import { getUser } from '../Server/getUser.ts'
import { RequestError } from '../Server/RequestError.ts'
import { readBody } from '../Server/readBody.ts'
import type { ServiceApp, ServiceContext } from '../Server/ServiceContext.ts'
import { createAccessToken, readAccessToken } from './accessToken.ts'
import { createPasswordReset, readPasswordReset, removePasswordReset } from './passwordResets.ts'
import { checkPassword, hashPassword, PASSWORD_MIN_LENGTH } from './passwords.ts'
import { readIdentityToken } from './readIdentityToken.ts'
import { sendMail } from './sendMail.ts'
import { signInWithIdentity } from './signInWithIdentity.ts'
import type { UserRow } from './UserRow.ts'
import { checkIsGuest, createUser, findUserByEmail, loadUser, noteDevice } from './users.ts'

const EMAIL = /^[^\s@]+@[^\s@]+\.[^\s@]+$/

const SignInBodySchema = union([
  type({ provider: literal('email'), email: string(), password: string() }),
  type({
    provider: literal('apple'),
    auth_data: type({ identity_token: string(), name: optional(string()) }),
  }),
  type({ provider: literal('google'), auth_data: type({ id_token: string() }) }),
  type({ provider: literal('web_to_app'), email: string() }),
])

export function checkNewPassword(password: string) {
  if (password.length < PASSWORD_MIN_LENGTH) {
    throw new RequestError(422, `The password needs at least ${PASSWORD_MIN_LENGTH} characters`)
  }
}

async function answerToken(c: ServiceContext, userId: number, more: { isNewUser?: boolean } = {}) {
  if (c.var.deviceId) noteDevice(c.var.db, userId, c.var.deviceId)
  return c.json({ token: await createAccessToken(c, userId), ...more })
}

function signInWithEmail({ var: { db } }: ServiceContext, email: string, password: string): UserRow {
  const user = findUserByEmail(db, email)
  if (!user?.password_hash || !checkPassword(password, user.password_hash)) {
    throw new RequestError(422, 'The e-mail address or the password is wrong')
  }
  return user
}

function signUpWithEmail(
  { var: { db, now, user } }: ServiceContext,
  email: string,
  password: string,
): number {
  if (!EMAIL.test(email)) throw new RequestError(422, 'This is no e-mail address')
  checkNewPassword(password)
  const owner = findUserByEmail(db, email)
  if (owner) {
    // The answer to the first try was lost: the same person asks again.
    if (owner.password_hash && checkPassword(password, owner.password_hash)) return owner.id
    throw new RequestError(422, 'There is an account with this e-mail address', 'Please sign in instead.')
  }
  const newcomer = user && checkIsGuest(db, user) ? user : createUser(db, now)
  db.prepare('UPDATE users SET email = ?, password_hash = ? WHERE id = ?').run(
    email,
    hashPassword(password),
    newcomer.id,
  )
  return newcomer.id
}

export function registerSignInRoutes(api: ServiceApp) {
  api.post('/authentication/register_without_email', async c => {
    const { experiments } = await readBody(c, type({ experiments: optional(record(string(), string())) }))
    return answerToken(c, createUser(c.var.db, c.var.now, experiments).id)
  })

  api.post('/authentication/register_with_email_and_pass', async c => {
    const { user } = await readBody(c, type({ user: type({ email: string(), password: string() }) }))
    return answerToken(c, signUpWithEmail(c, user.email.trim(), user.password))
  })

  api.post('/authentication/login_with_provider', async c => {
    const body = await readBody(c, SignInBodySchema)
    if (body.provider === 'email') return answerToken(c, signInWithEmail(c, body.email, body.password).id)
    if (body.provider === 'web_to_app') {
      throw new RequestError(403, 'Please sign in', 'An e-mail address alone does not prove who you are.')
    }
    const isApple = body.provider === 'apple'
    const token = isApple ? body.auth_data.identity_token : body.auth_data.id_token
    const identity = await readIdentityToken(c, body.provider, token)
    const { userId, isNewUser } = signInWithIdentity(c, identity)
    if (isApple && isNewUser && body.auth_data.name) {
      c.var.db.prepare('UPDATE users SET name = ? WHERE id = ?').run(body.auth_data.name, userId)
    }
    return answerToken(c, userId, { isNewUser })
  })

  api.post('/auth/google', async c => {
    const { google } = await readBody(c, type({ google: type({ token: string() }) }))
    const { userId, isNewUser } = signInWithIdentity(c, await readIdentityToken(c, 'google', google.token))
    return answerToken(c, userId, { isNewUser })
  })

  /** Renews a token, also one that ordinary requests no longer take. */
  api.post('/tokens/validate', async c => {
    const token = c.req.header('Authorization')?.replace(/^Bearer /, '') ?? ''
    const claims = await readAccessToken(c.var.db, token)
    const user = claims && loadUser(c.var.db, claims.userId)
    if (!user) throw new RequestError(401, 'Please sign in again')
    return answerToken(c, user.id)
  })

  api.post('/auth/reset-password', async c => {
    const { email } = await readBody(c, type({ email: string() }))
    const { db, settings, origin } = c.var
    const user = findUserByEmail(db, email)
    // The same answer for unknown addresses, or anybody could ask who has an account.
    if (!user?.email) return c.body(null, 204)
    const link = `${origin}/reset-password/${createPasswordReset(db, user.id)}`
    sendMail(settings.dataFolder, user.email, 'Set a new password', `Open this link within an hour:\n${link}`)
    return c.body(null, 204)
  })

  api.get('/auth/reset-password/:token', c => {
    readPasswordReset(c.var.db, c.req.param('token'))
    return c.body(null, 204)
  })

  api.put('/auth/reset-password/:token', async c => {
    const { db } = c.var
    const { password } = await readBody(c, type({ password: string() }))
    const userId = readPasswordReset(db, c.req.param('token'))
    checkNewPassword(password)
    db.prepare('UPDATE users SET password_hash = ? WHERE id = ?').run(hashPassword(password), userId)
    removePasswordReset(db, c.req.param('token'))
    return c.body(null, 204)
  })

  /** No account can be told to belong to another person by a token and a device alone. */
  api.get('/users/candidates', c => {
    getUser(c)
    return c.json({ users: [] })
  })
}
