import { Seconds } from '@core/Config/Seconds'
import { DEFAULT_AVATAR_COLOR } from '@core/Models/Avatar'
import { AccountProvider } from '@core/Models/User'
import { createSelector } from '@reduxjs/toolkit'
import type { AppState } from '../AppState'

const DAY = Seconds.calculate(Seconds.InDay)

/** Counted from noon to noon, so that days with a clock change still count as one. */
const getNoon = (time: number) => new Date(time).setHours(12, 0, 0, 0)

/** Calendar days in the device's time zone. */
const calculateDaysSinceInstall = (createdAt: number, now = Date.now()) =>
  Math.round((getNoon(now) - getNoon(createdAt)) / DAY)

export const selectAuthToken = (state: AppState) => state.auth.token
export const selectWrappedData = (state: AppState) => state.auth.wrappedData
export const selectIsFetchingSession = (state: AppState) => state.auth.isFetchingSession
export const selectIsNewUser = (state: AppState) => state.auth.isNewUser
export const selectConnectedSocialProviders = (state: AppState) => state.auth.connectedSocialProviders
export const selectSocialProvidersFailure = (state: AppState) => state.auth.socialProvidersFailure

export const selectUser = (state: AppState) => state.auth.user
export const selectIsUserAuthorized = (state: AppState) => Boolean(selectUser(state))
export const selectUserEmail = (state: AppState) => selectUser(state)?.email
export const selectUserId = (state: AppState) => selectUser(state)?.id
export const selectUserAbout = (state: AppState) => selectUser(state)?.about
export const selectUserIsGuest = (state: AppState) => selectUser(state)?.provider === AccountProvider.Guest
export const selectUserOnboardingData = (state: AppState) => selectUser(state)?.onboardingData
export const selectUserProvider = (state: AppState) => selectUser(state)?.provider
export const selectUserStatsCounters = (state: AppState) => selectUser(state)?.statsCounters
export const selectUserUsername = (state: AppState) => selectUser(state)?.username
export const selectUserName = (state: AppState) => selectUser(state)?.name
export const selectUserFirstName = (state: AppState) => selectUserName(state)?.split(' ')[0]
export const selectUserAvatarColor = (state: AppState) =>
  selectUser(state)?.avatarColor ?? DEFAULT_AVATAR_COLOR
export const selectUserAvatarUrl = (state: AppState) => selectUser(state)?.avatarUrl
export const selectUserNumberOfCardsCreated = (state: AppState) =>
  selectUserStatsCounters(state)?.cardsCreated
export const selectUserNumberOfCardsStudied = (state: AppState) =>
  selectUserStatsCounters(state)?.cardsStudied
export const selectUserStreak = (state: AppState) => selectUser(state)?.streak
export const selectUserCountryCode = (state: AppState) => selectUser(state)?.countryCode
export const selectUserAnalyticsId = (state: AppState) => selectUser(state)?.analyticsId
export const selectUserCreatedAt = (state: AppState) => selectUser(state)?.createdAt

/** The groups in the token, overridden by those of the latest answer. */
export const selectUserExperiments = createSelector(
  [(state: AppState) => selectUser(state)?.experiments, (state: AppState) => state.auth.experiments],
  (fromToken, fromAnswer) =>
    fromToken && fromAnswer ? { ...fromToken, ...fromAnswer } : (fromAnswer ?? fromToken),
)
export const selectUserExperimentsHasLoaded = (state: AppState) => Boolean(selectUserExperiments(state))

export function selectDaysSinceInstall(state: AppState): number | null {
  const createdAt = selectUserCreatedAt(state)
  return createdAt ? calculateDaysSinceInstall(createdAt) : null
}
