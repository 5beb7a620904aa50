import { Config } from '@core/Config/Config'
import type { AnalyticsModule, CreateAnalyticsServices } from './types'

const SIGN_UP_EVENT = 'account_created'
const LONGEST_FIREBASE_NAME = 40

/** Resolves after startup: the first event comes while the app's code is starting, when no further code can load. */
const afterStart = Promise.resolve()

const isEmpty = (value: unknown) => value === undefined || value === null

function createAmplitudeModule(apiKey: string): AnalyticsModule {
  const loading = afterStart.then(() => import('@amplitude/analytics-browser'))
  const use = (call: (kit: Awaited<typeof loading>) => void) => {
    loading.then(call).catch(() => {})
  }
  return {
    name: 'Amplitude',
    init: async () => (await loading).init(apiKey, { autocapture: false }).promise,
    logEvent: (name, parameters) => use(kit => kit.track(name, parameters)),
    setUserId: id => use(kit => kit.setUserId(id)),
    setUserProperties: properties =>
      use(kit => {
        const identify = new kit.Identify()
        for (const [name, value] of Object.entries(properties)) {
          if (isEmpty(value)) identify.unset(name)
          else identify.set(name, value as string)
        }
        kit.identify(identify)
      }),
    reset: () => use(kit => kit.reset()),
    logSignUp: ({ option }) => use(kit => kit.track(SIGN_UP_EVENT, { option })),
  }
}

/** Firebase accepts only texts, and null to delete a property. */
const stringifyMapValues = (values: Record<string, unknown>) =>
  Object.fromEntries(
    Object.entries(values).map(([name, value]) => [name, isEmpty(value) ? null : String(value)]),
  )

function createFirebaseModule(): AnalyticsModule {
  const loading = afterStart
    .then(() => import('./firebaseAnalytics'))
    .then(kit => ({ ...kit, analytics: kit.startAnalytics(Config.firebaseWeb) }))
  const use = (call: (kit: Awaited<typeof loading>) => void) => {
    loading.then(call).catch(() => {})
  }
  const logEvent: AnalyticsModule['logEvent'] = (name, parameters) =>
    use(kit => kit.logEvent(kit.analytics, name.slice(0, LONGEST_FIREBASE_NAME), parameters))
  const setUserId = (id: string | null) => use(kit => kit.setUserId(kit.analytics, id))
  return {
    name: 'Firebase',
    init: async () => {},
    logEvent,
    setUserId,
    setUserProperties: properties =>
      use(kit => kit.setUserProperties(kit.analytics, stringifyMapValues(properties))),
    reset: () => setUserId(null),
    logSignUp: ({ option }) => logEvent(SIGN_UP_EVENT, { option }),
  }
}

export const createAnalyticsServices: CreateAnalyticsServices = () => [
  ...(Config.amplitudeKey ? [createAmplitudeModule(Config.amplitudeKey)] : []),
  ...(Config.firebaseWeb.apiKey ? [createFirebaseModule()] : []),
]
