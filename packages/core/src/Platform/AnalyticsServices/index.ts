import { Config } from '@core/Config/Config'
import { prepareFbAnalyticsParams, SIGN_UP_EVENT } from './analyticsValues'
import { createAmplitudeModule } from './createAmplitudeModule'
import type { AnalyticsModule, CreateAnalyticsServices } from './types'

const startAmplitude = (apiKey: string) =>
  createAmplitudeModule(import('@amplitude/analytics-react-native'), kit => kit.init(apiKey).promise)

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

export const createAnalyticsServices: CreateAnalyticsServices = () => [
  ...(Config.amplitudeKey ? [startAmplitude(Config.amplitudeKey)] : []),
  ...(Config.facebook.appId ? [createFacebookModule()] : []),
]
