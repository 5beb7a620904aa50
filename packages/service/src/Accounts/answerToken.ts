import type { ServiceContext } from '../Server/ServiceContext.ts'
import { createAccessToken } from './accessToken.ts'
import { loadUser, noteDevice } from './users.ts'

/** Signs the user in on the device that asks. */
export async function answerToken(c: ServiceContext, userId: number, more: { isNewUser?: boolean } = {}) {
  const { db, deviceId } = c.var
  if (deviceId) noteDevice(db, userId, deviceId)
  // The app puts the groups of the latest header over those of the token.
  c.header('x-user-experiments', loadUser(db, userId)?.experiments ?? '{}')
  return c.json({ token: await createAccessToken(c, userId), ...more })
}
