import type { UserRow } from '../Accounts/UserRow.ts'
import { RequestError } from './RequestError.ts'
import type { ServiceContext } from './ServiceContext.ts'

/** The signed-in user. Only a missing or refused token answers 401: the app signs out on it. */
export function getUser(c: ServiceContext): UserRow {
  if (!c.var.user) throw new RequestError(401, 'Please sign in again')
  return c.var.user
}
