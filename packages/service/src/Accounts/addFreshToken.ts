import type { MiddlewareHandler } from 'hono'
import type { ServiceEnvironment } from '../Server/ServiceContext.ts'
import { createAccessToken } from './accessToken.ts'

/** The app knows its user only from the token: a changed claim reaches it with the answer that changed it. */
export const addFreshToken: MiddlewareHandler<ServiceEnvironment> = async (c, next) => {
  await next()
  const { userId, isUserChanged } = c.var
  if (userId !== undefined && isUserChanged && c.res.ok) {
    c.header('x-user-token', await createAccessToken(c, userId))
  }
}
