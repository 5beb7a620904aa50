import { literal, optional, record, string, type, union } from 'superstruct'
import { findUser } from '../Server/getUser.ts'
import { RequestError } from '../Server/RequestError.ts'
import { readBody } from '../Server/readBody.ts'
import type { ServiceApp, ServiceContext } from '../Server/ServiceContext.ts'
import { readAccessToken } from './accessToken.ts'
import { answerToken } from './answerToken.ts'
import { checkEmail, checkPasswordRules } from './credentials.ts'
import { checkPassword, hashPassword } from './passwords.ts'
import { signInWithIdentity } from './signInWithIdentity.ts'
import { checkIsGuest, createUser, findUserByEmail, loadUser } from './users.ts'

const SignInBodySchema = union([
  type({ provider: literal('email'), email: string(), password: string() }),
  type({ provider: literal('apple'), auth_data: type({ name: optional(string()) }) }),
  type({ provider: literal('google') }),
  type({ provider: literal('web_to_app') }),
])

function signUpWithEmail(c: ServiceContext, address: string, password: string): number {
  const { db, now } = c.var
  const owner = findUserByEmail(db, address)
  // The answer to the first try was lost: the same person asks again.
  if (owner && checkPassword(password, owner.password_hash)) return owner.id

  const email = checkEmail(db, address)
  const hash = hashPassword(checkPasswordRules(password))
  const user = findUser(c)
  const newcomer = user && checkIsGuest(db, user) ? user : createUser(db, now)
  db.prepare('UPDATE users SET email = ?, password_hash = ? WHERE id = ?').run(email, hash, newcomer.id)
  return newcomer.id
}

export function registerSignInRoutes(api: ServiceApp) {
  api.post('/authentication/register_without_email', async c => {
    const { experiments } = await readBody(c, type({ experiments: optional(record(string(), string())) }))
    return answerToken(c, createUser(c.var.db, c.var.now, experiments).id)
  })

  api.post('/authentication/register_with_email_and_pass', async c => {
    const { user } = await readBody(c, type({ user: type({ email: string(), password: string() }) }))
    return answerToken(c, signUpWithEmail(c, user.email, user.password))
  })

  api.post('/authentication/login_with_provider', async c => {
    const body = await readBody(c, SignInBodySchema)
    if (body.provider === 'web_to_app') {
      throw new RequestError(403, 'Please sign in', 'An e-mail address alone does not prove who you are.')
    }
    if (body.provider === 'email') {
      const user = findUserByEmail(c.var.db, body.email)
      if (!checkPassword(body.password, user?.password_hash) || !user) {
        throw new RequestError(422, 'The e-mail address or the password is wrong')
      }
      return answerToken(c, user.id)
    }
    const { userId, isNewUser } = signInWithIdentity(c)
    if (isNewUser && body.provider === 'apple' && body.auth_data.name) {
      c.var.db.prepare('UPDATE users SET name = ? WHERE id = ?').run(body.auth_data.name, userId)
    }
    return answerToken(c, userId, { isNewUser })
  })

  api.post('/auth/google', c => {
    const { userId, isNewUser } = signInWithIdentity(c)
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
}
