import { parseJSON } from '@core/API/parseJSON'
import { type User, UserSchema } from '@core/Models/User'
import { jwtDecode } from 'jwt-decode'
import type { TokenSource } from './AuthActions'
import { migrateToken } from './migrateToken'

type TokenContext = 'fetchSession' | 'saveToken' | 'updateUser' | 'updateExperiments'

function getLogTag(context: TokenContext, source: TokenSource | undefined): string {
  if (context !== 'saveToken' || !source) return `[Token][${context}]`
  const names = typeof source === 'string' ? [source] : [source.method, source.logPath]
  return `[Token][${context}]${names.map(name => `[${name}]`).join('')}`
}

/** The user whom a token speaks of. Throws when the text is no token at all. */
export function decodeToken(token: string, context: TokenContext, source?: TokenSource): User {
  return parseJSON(
    migrateToken(jwtDecode<Record<string, unknown>>(token)),
    UserSchema,
    getLogTag(context, source),
  )
}
