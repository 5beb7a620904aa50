import { DEFAULT_AVATAR_COLOR } from '@core/Models/Avatar'
import { SentryAdapter } from '@core/Services/CrashReporting/SentryAdapter'
import { buildUser, buildUserStreak } from '@core/Testing/Builders/buildUser'
import { createTestToken } from '@core/Testing/createTestToken'
import { decodeToken } from './decodeToken'

beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined)
  SentryAdapter.clearReports()
})
afterEach(() => jest.restoreAllMocks())

const user = buildUser()
const { todayShown: _, ...oldStreak } = buildUserStreak({ currentDuration: 9 })
const noStreak = {
  currentDuration: 0,
  longestDuration: 0,
  totalActiveDays: 0,
  todayCompleted: false,
  todayShown: false,
  availableFreezeCount: 0,
  nextFreezeMinimumStreak: 0,
}

test.each([
  ['before streaks', { streak: undefined }, { streak: noStreak }],
  [
    'before the streak was celebrated',
    { streak: oldStreak },
    { streak: { ...oldStreak, todayShown: false } },
  ],
  ['with one avatar colour', { avatarColor: '#ff0000' }, { avatarColor: DEFAULT_AVATAR_COLOR }],
  ['before the date of creation', { createdAt: undefined }, { createdAt: null }],
  ['with a flag of a past version', { newArchitecture: true }, {}],
  ['of today', { experiments: { offline: 'test' } }, { experiments: { offline: 'test' } }],
])('a token from a version %s', (_name, payload, expected) => {
  expect(decodeToken(createTestToken({ ...user, ...payload }), 'fetchSession')).toEqual({
    ...user,
    ...expected,
  })
  expect(SentryAdapter.getReports()).toEqual([])
})

test('a token with an unknown value is reported with the request that brought it, and still used', () => {
  const token = createTestToken({ ...user, provider: 'passkey' })
  const source = { method: 'GET', logPath: 'decks/{id}' }
  expect(decodeToken(token, 'saveToken', source)).toMatchObject({ provider: 'passkey' })
  const message = expect.stringContaining('[Token][saveToken][GET][decks/{id}][SchemaValidationFailed]')
  expect(SentryAdapter.getReports()).toMatchObject([{ message }])
})
