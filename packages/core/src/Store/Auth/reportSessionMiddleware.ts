import { AccountProvider, type User } from '@core/Models/User'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { SentryAdapter } from '@core/Services/CrashReporting/SentryAdapter'
import type { Middleware } from '@reduxjs/toolkit'
import isEqual from 'fast-deep-equal'
import {
  fetchSessionSucceededAction,
  saveExperimentsSucceededAction,
  saveTokenSucceededAction,
  updateUserSucceededAction,
} from './AuthActions'
import type { AuthState } from './AuthSlice'

function identifyAnalyticsUser({ analyticsId, email }: User) {
  if (analyticsId) AppAnalytics.getInstance().setUserId(analyticsId)
  if (email) AppAnalytics.getInstance().initiateOnDeviceConversionMeasurementWithEmailAddress(email)
}

function mergeGuest(previous: User | undefined, user: User) {
  const isUpgrade = previous?.provider === AccountProvider.Guest && user.provider !== AccountProvider.Guest
  if (isUpgrade && previous.analyticsId && user.analyticsId) {
    AppAnalytics.getInstance().mergeUsers(previous.analyticsId, user.analyticsId)
  }
}

/** Reports the user to analytics and crash reporting after the store has changed. */
export const reportSessionMiddleware: Middleware<object, { auth: AuthState }> = store => next => action => {
  const before = store.getState().auth
  const result = next(action)
  const { user, experiments } = store.getState().auth

  if (saveTokenSucceededAction.match(action) && user) {
    mergeGuest(before.user, user)
    identifyAnalyticsUser(user)
    // Tokens from response headers contain groups that are already known.
    if (user.experiments && typeof action.payload.source === 'string') {
      AppAnalytics.getInstance().setUserExperiments(user.experiments)
    }
    SentryAdapter.setUser(user)
  } else if (fetchSessionSucceededAction.match(action) && user) {
    identifyAnalyticsUser(user)
    SentryAdapter.setUser(user)
  } else if (updateUserSucceededAction.match(action)) {
    SentryAdapter.setUser(action.payload.user)
  } else if (saveExperimentsSucceededAction.match(action) && experiments) {
    if (!isEqual(before.experiments, experiments)) AppAnalytics.getInstance().setUserExperiments(experiments)
  }
  return result
}
