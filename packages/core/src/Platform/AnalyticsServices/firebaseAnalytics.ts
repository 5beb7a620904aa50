import { getAnalytics, setAnalyticsCollectionEnabled } from '@firebase/analytics'
import { type FirebaseOptions, initializeApp } from '@firebase/app'

export { logEvent, setUserId, setUserProperties } from '@firebase/analytics'

export function startAnalytics(options: FirebaseOptions) {
  const analytics = getAnalytics(initializeApp(options))
  // The kit handles a start that fails, as without a connection, only in calls that wait for it.
  setAnalyticsCollectionEnabled(analytics, true)
  return analytics
}
