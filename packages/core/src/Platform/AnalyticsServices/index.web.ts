import { Config } from '@core/Config/Config'
import { isEmpty, prepareFbAnalyticsParams, SIGN_UP_EVENT } from './analyticsValues'
import { createAmplitudeModule } from './createAmplitudeModule'
import { createFirebaseModule } from './createFirebaseModule'
import { loadFacebookPixel } from './facebookPixel'
import type { AnalyticsModule, AnalyticsParameters, CreateAnalyticsServices } from './types'

/** Resolves after startup: the first event comes while the app's code is starting, when no further code can load. */
const afterStart = Promise.resolve()

const startAmplitude = (apiKey: string) =>
  createAmplitudeModule(
    afterStart.then(() => import('@amplitude/analytics-browser')),
    kit => kit.init(apiKey, { autocapture: false }).promise,
  )

const startFirebase = () =>
  createFirebaseModule(
    afterStart.then(() => import('./firebaseAnalytics')),
    kit => kit.startAnalytics(Config.firebaseWeb),
  )

function createFacebookModule(pixelId: string): AnalyticsModule {
  const pixel = loadFacebookPixel(pixelId)
  const logEvent: AnalyticsModule['logEvent'] = (name, parameters) =>
    pixel('trackCustom', name, prepareFbAnalyticsParams(parameters))
  return {
    name: 'Facebook',
    init: async () => {},
    logEvent,
    // In browsers it identifies users by their own sign-in there.
    setUserId: () => {},
    setUserProperties: () => {},
    reset: () => {},
    logSignUp: ({ option }) => logEvent(SIGN_UP_EVENT, { option }),
  }
}

function createAirbridgeModule(): AnalyticsModule {
  const loading = afterStart.then(async () => {
    const { default: kit } = await import('airbridge-web-sdk-loader')
    kit.init(Config.airbridge)
    return kit
  })
  const use = (call: (kit: Awaited<typeof loading>) => void) => {
    loading.then(call).catch(() => {})
  }
  const send = (category: string, customAttributes?: AnalyticsParameters) =>
    use(kit => kit.events.send(category, { customAttributes }))
  return {
    name: 'Airbridge',
    init: async () => {},
    logEvent: send,
    setUserId: id => use(kit => kit.setUserID(id)),
    setUserProperties: properties =>
      use(kit => {
        for (const [name, value] of Object.entries(properties)) {
          if (isEmpty(value)) kit.removeUserAttribute(name)
          else kit.setUserAttribute(name, value)
        }
      }),
    reset: () => use(kit => kit.clearUser()),
    logSignUp: ({ option }) => send('airbridge.user.signup', { option }),
  }
}

export const createAnalyticsServices: CreateAnalyticsServices = () => [
  ...(Config.amplitudeKey ? [startAmplitude(Config.amplitudeKey)] : []),
  ...(Config.firebaseWeb.apiKey ? [startFirebase()] : []),
  ...(Config.facebook.pixelId ? [createFacebookModule(Config.facebook.pixelId)] : []),
  ...(Config.airbridge.webToken ? [createAirbridgeModule()] : []),
]
