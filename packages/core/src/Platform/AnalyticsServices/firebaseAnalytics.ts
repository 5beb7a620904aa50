import { getAnalytics, setAnalyticsCollectionEnabled } from '@firebase/analytics'
import { type FirebaseOptions, initializeApp } from '@firebase/app'

export { logEvent, setUserId, setUserProperties } from '@firebase/analytics'

export function startAnalytics(options: FirebaseOptions) {
  const analytics = getAnalytics(initializeApp(options))
  // Without this call, the error of a start that fails offline would stay uncaught: the kit catches it only in
  // calls that wait for the start.
  setAnalyticsCollectionEnabled(analytics, true)
  return analytics
}
