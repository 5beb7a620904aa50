import type { MiddlewareHandler } from 'hono'
import { optional, string, type } from 'superstruct'
import { readBody } from '../Server/readBody.ts'
import type { ServiceApp, ServiceEnvironment } from '../Server/ServiceContext.ts'
import { readIdentityToken } from './readIdentityToken.ts'

const AppBodySchema = type({
  provider: string(),
  auth_data: optional(
    type({ identity_token: optional(string()), id_token: optional(string()), name: optional(string()) }),
  ),
})

const confirmAppSignIn: MiddlewareHandler<ServiceEnvironment> = async (c, next) => {
  const { provider, auth_data } = await readBody(c, AppBodySchema)
  const token = provider === 'apple' ? auth_data?.identity_token : auth_data?.id_token
  if (token !== undefined && (provider === 'apple' || provider === 'google')) {
    const identity = await readIdentityToken(c, provider, token)
    // Apple names its users beside the token, and only once.
    c.set('identity', { ...identity, name: auth_data?.name ?? identity.name })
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
