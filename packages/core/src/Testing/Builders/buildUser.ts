import { DEFAULT_AVATAR_COLOR } from '@core/Models/Avatar'
import { AccountProvider, type User, type UserStreak } from '@core/Models/User'

export const buildUserStreak = (overrides: Partial<UserStreak> = {}): UserStreak => ({
  currentDuration: 3,
  longestDuration: 12,
  totalActiveDays: 40,
  todayCompleted: false,
  todayShown: false,
  availableFreezeCount: 1,
  nextFreezeMinimumStreak: 7,
  ...overrides,
})

export const buildUser = (overrides: Partial<User> = {}): User => ({
  id: 1,
  analyticsId: 'analytics-1',
  email: 'ada@example.com',
  provider: AccountProvider.Email,
  name: 'Ada Byron',
  username: 'ada',
  about: null,
  statsCounters: { cardsCreated: 20, cardsStudied: 100 },
  streak: buildUserStreak(),
  avatarColor: DEFAULT_AVATAR_COLOR,
  avatarUrl: null,
  countryCode: null,
  createdAt: Date.UTC(2026, 0, 15),
  ...overrides,
})
