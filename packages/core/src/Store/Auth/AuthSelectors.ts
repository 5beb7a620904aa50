import { AccountProvider } from '@core/Models/User'
import type { AppState } from '../AppState'

export const selectIsFetchingSession = (state: AppState) => state.auth.isFetchingSession

export const selectUser = (state: AppState) => state.auth.user
export const selectIsUserAuthorized = (state: AppState) => Boolean(selectUser(state))
export const selectUserId = (state: AppState) => selectUser(state)?.id
export const selectUserIsGuest = (state: AppState) => selectUser(state)?.provider === AccountProvider.Guest
export const selectUserProvider = (state: AppState) => selectUser(state)?.provider
export const selectUserStreak = (state: AppState) => selectUser(state)?.streak
export const selectUserCountryCode = (state: AppState) => selectUser(state)?.countryCode
export const selectUserAnalyticsId = (state: AppState) => selectUser(state)?.analyticsId
export const selectUserCreatedAt = (state: AppState) => selectUser(state)?.createdAt
