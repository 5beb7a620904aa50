import { getAnalytics } from '@firebase/analytics'
import { type FirebaseOptions, initializeApp } from '@firebase/app'

export { logEvent, setUserId, setUserProperties } from '@firebase/analytics'

export const startAnalytics = (options: FirebaseOptions) => getAnalytics(initializeApp(options))
