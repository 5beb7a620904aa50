import { UserSchema } from '@core/Models/User'
import { assert } from 'superstruct'

/** The user as the token tells the app. */
export function readClaims(token: string | null) {
  const claims = JSON.parse(Buffer.from(token?.split('.')[1] ?? '', 'base64url').toString())
  assert(claims, UserSchema)
  return claims
}
