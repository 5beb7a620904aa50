import { boolean, type Infer, nullable, number, optional, record, string, type } from 'superstruct'
import { AvatarColorSchema, AvatarUrlSchema } from './Avatar'
import { enumOf, type ValueOf } from './enumOf'

export const SocialAccountProvider = { Apple: 'apple', Google: 'google' } as const
export type SocialAccountProvider = ValueOf<typeof SocialAccountProvider>

export const AccountProvider = { ...SocialAccountProvider, Email: 'email', Guest: 'guest' } as const
export type AccountProvider = ValueOf<typeof AccountProvider>

export const UserStreakSchema = type({
  currentDuration: number(),
  longestDuration: number(),
  totalActiveDays: number(),
  todayCompleted: boolean(),
  /** True if today's celebration was shown. */
  todayShown: boolean(),
  availableFreezeCount: number(),
  nextFreezeMinimumStreak: number(),
})
export type UserStreak = Infer<typeof UserStreakSchema>

/** The content of the access token. */
export const UserSchema = type({
  id: number(),
  analyticsId: nullable(string()),
  email: nullable(string()),
  provider: enumOf(AccountProvider),
  name: nullable(string()),
  username: nullable(string()),
  about: optional(nullable(string())),
  onboardingData: optional(
    nullable(
      type({
        languageFocus: optional(string()),
        languageKey: optional(string()),
        languageLevel: optional(string()),
        materialKey: optional(string()),
        examDate: optional(string()),
      }),
    ),
  ),
  statsCounters: optional(type({ cardsCreated: number(), cardsStudied: number() })),
  streak: UserStreakSchema,
  avatarColor: AvatarColorSchema,
  avatarUrl: AvatarUrlSchema,
  countryCode: optional(nullable(string())),
  /** In milliseconds. */
  createdAt: nullable(number()),
  experiments: optional(record(string(), string())),
})
export type User = Infer<typeof UserSchema>
export type UserExperiments = NonNullable<User['experiments']>

/** All experiments for the administrator's tools, with the percentage of users in each group. */
export const ExperimentsSchema = record(string(), type({ groups: record(string(), number()) }))
export type Experiments = Infer<typeof ExperimentsSchema>
