import { parseJSON } from '@core/API/parseJSON'
import { DEFAULT_AVATAR_COLOR } from '@core/Models/Avatar'
import { type User, UserSchema, type UserStreak } from '@core/Models/User'
import { jwtDecode } from 'jwt-decode'
import type { TokenSource } from './AuthActions'

type Payload = Record<string, unknown>
type Migration = (payload: Payload) => Payload

const NO_STREAK: UserStreak = {
  currentDuration: 0,
  longestDuration: 0,
  totalActiveDays: 0,
  todayCompleted: false,
  todayShown: false,
  availableFreezeCount: 0,
  nextFreezeMinimumStreak: 0,
}

const V1_STREAKS_MIGRATION: Migration = payload =>
  payload.streak ? payload : { ...payload, streak: NO_STREAK }

const V2_AVATAR_COLOR_MIGRATION: Migration = payload =>
  payload.avatarColor && typeof payload.avatarColor !== 'string'
    ? payload
    : { ...payload, avatarColor: DEFAULT_AVATAR_COLOR }

const V3_STREAKS_MIGRATION: Migration = payload => {
  const { streak } = payload
  if (typeof streak !== 'object' || streak === null || 'todayShown' in streak) return payload
  return { ...payload, streak: { ...streak, todayShown: false } }
}

/** Removes an unused flag from older tokens. */
const V7_REMOVE_NEW_ARCH_MIGRATION: Migration = ({ newArchitecture: _, ...payload }) => payload

const V10_CREATED_AT_MIGRATION: Migration = payload =>
  'createdAt' in payload ? payload : { ...payload, createdAt: null }

const MIGRATIONS = [
  V1_STREAKS_MIGRATION,
  V2_AVATAR_COLOR_MIGRATION,
  V3_STREAKS_MIGRATION,
  V7_REMOVE_NEW_ARCH_MIGRATION,
  V10_CREATED_AT_MIGRATION,
]

/** Updates the content of older tokens, which stay valid until their next renewal. */
function migrateToken(payload: Payload): Payload {
  return MIGRATIONS.reduce((current, migrate) => migrate(current), payload)
}

type TokenContext = 'fetchSession' | 'saveToken' | 'updateUser' | 'updateExperiments'

function getLogTag(context: TokenContext, source: TokenSource | undefined): string {
  if (context !== 'saveToken' || !source) return `[Token][${context}]`
  const names = typeof source === 'string' ? [source] : [source.method, source.logPath]
  return `[Token][${context}]${names.map(name => `[${name}]`).join('')}`
}

/** The user in a token. Throws if the text is not a token. */
export function decodeToken(token: string, context: TokenContext, source?: TokenSource): User {
  return parseJSON(
    migrateToken(jwtDecode<Record<string, unknown>>(token)),
    UserSchema,
    getLogTag(context, source),
  )
}
