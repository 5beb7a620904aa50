import type { MiddlewareHandler } from 'hono'
import { getTime } from '../Server/getTime.ts'
import type { ServiceEnvironment } from '../Server/ServiceContext.ts'
import { readAccessToken } from './accessToken.ts'
import { loadUser, noteDevice } from './users.ts'

/** Finds out whose request it is. Requests without a good token go on without a user. */
export const identifyUser: MiddlewareHandler<ServiceEnvironment> = async (c, next) => {
  const token = c.req.header('Authorization')?.replace(/^Bearer /, '')
  const claims = token ? await readAccessToken(c.var.db, token) : undefined
  const isFresh = claims && claims.issuedAt + c.var.settings.tokenLifetime > getTime()
  if (isFresh && loadUser(c.var.db, claims.userId)) {
    c.set('userId', claims.userId)
    if (c.var.deviceId) noteDevice(c.var.db, claims.userId, c.var.deviceId)
  }
  await next()
}
