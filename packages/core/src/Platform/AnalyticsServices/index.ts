import { Config } from '@core/Config/Config'
import { isEmpty, prepareFbAnalyticsParams, SIGN_UP_EVENT } from './analyticsValues'
import { createAmplitudeModule } from './createAmplitudeModule'
import { createFirebaseModule } from './createFirebaseModule'
import type { AnalyticsModule, CreateAnalyticsServices } from './types'

const startAmplitude = (apiKey: string) =>
  createAmplitudeModule(import('@amplitude/analytics-react-native'), kit => kit.init(apiKey).promise)

const startFirebase = () =>
  createFirebaseModule(import('@react-native-firebase/analytics'), kit => kit.getAnalytics())

function createFacebookModule(): AnalyticsModule {
  const loading = import('react-native-fbsdk-next').then(({ AppEventsLogger, Settings }) => {
    Settings.initializeSDK()
    Settings.setAdvertiserTrackingEnabled(true)
    Settings.setAdvertiserIDCollectionEnabled(true)
    Settings.setAutoLogAppEventsEnabled(false)
    return AppEventsLogger
  })
  const use = (call: (logger: Awaited<typeof loading>) => void) => {
    loading.then(call).catch(() => {})
  }
  const logEvent: AnalyticsModule['logEvent'] = (name, parameters) =>
    use(logger => logger.logEvent(name, prepareFbAnalyticsParams(parameters)))
  return {
    name: 'Facebook',
    init: async () => {},
    logEvent,
    setUserId: id => use(logger => logger.setUserID(id)),
    setUserProperties: properties => use(logger => logger.setUserData(prepareFbAnalyticsParams(properties))),
    reset: () => use(logger => logger.setUserID(null)),
    logSignUp: ({ option }) => logEvent(SIGN_UP_EVENT, { option }),
  }
}

function createAirbridgeModule(): AnalyticsModule {
  const loading = import('airbridge-react-native-sdk')
  const use = (call: (kit: Awaited<typeof loading>['Airbridge']) => void) => {
    loading.then(({ Airbridge }) => call(Airbridge)).catch(() => {})
  }
  return {
    name: 'Airbridge',
    init: async () => {},
    logEvent: (name, parameters) => use(kit => kit.trackEvent(name, undefined, parameters)),
    setUserId: id => use(kit => kit.setUserID(id)),
    setUserProperties: properties =>
      use(kit => {
        for (const [name, value] of Object.entries(properties)) {
          if (isEmpty(value)) kit.removeUserAttribute(name)
          else kit.setUserAttribute(name, value)
        }
      }),
    reset: () => use(kit => kit.clearUser()),
    logSignUp: ({ option }) => use(kit => kit.trackEvent('airbridge.user.signup', undefined, { option })),
  }
}

export const createAnalyticsServices: CreateAnalyticsServices = () => [
  ...(Config.amplitudeKey ? [startAmplitude(Config.amplitudeKey)] : []),
  ...(Config.hasFirebaseInApps ? [startFirebase()] : []),
  ...(Config.facebook.appId ? [createFacebookModule()] : []),
  ...(Config.hasAirbridgeInApps ? [createAirbridgeModule()] : []),
]
