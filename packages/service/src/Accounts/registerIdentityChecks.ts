import type { MiddlewareHandler } from 'hono'
import { literal, string, type, union } from 'superstruct'
import { readBody } from '../Server/readBody.ts'
import type { ServiceApp, ServiceEnvironment } from '../Server/ServiceContext.ts'
import { readIdentityToken } from './readIdentityToken.ts'

const AppBodySchema = union([
  type({ provider: literal('apple'), auth_data: type({ identity_token: string() }) }),
  type({ provider: literal('google'), auth_data: type({ id_token: string() }) }),
  type({ provider: string() }),
])

const confirmAppSignIn: MiddlewareHandler<ServiceEnvironment> = async (c, next) => {
  const body = await readBody(c, AppBodySchema)
  if ('auth_data' in body) {
    const token = 'id_token' in body.auth_data ? body.auth_data.id_token : body.auth_data.identity_token
    c.set('identity', await readIdentityToken(c, body.provider, token))
  }
  await next()
}

const confirmWebSignIn: MiddlewareHandler<ServiceEnvironment> = async (c, next) => {
  const { google } = await readBody(c, type({ google: type({ token: string() }) }))
  c.set('identity', await readIdentityToken(c, 'google', google.token))
  await next()
}

/** Asks other providers about their tokens before the request takes its turn: their keys may be slow to come. */
export function registerIdentityChecks(api: ServiceApp) {
  api.use('/authentication/login_with_provider', confirmAppSignIn)
  api.use('/auth/google', confirmWebSignIn)
}
