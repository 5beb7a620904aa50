import { SIGN_UP_EVENT, stringifyMapValues } from './analyticsValues'
import type { AnalyticsModule, AnalyticsParameters } from './types'

const LONGEST_NAME = 40

/** The shared interface of the kits for phones and browsers. */
type FirebaseKit<Analytics> = {
  logEvent: (analytics: Analytics, name: string, parameters?: AnalyticsParameters) => unknown
  setUserId: (analytics: Analytics, id: string | null) => unknown
  setUserProperties: (analytics: Analytics, properties: Record<string, string | null>) => unknown
  /** Only for iPhones. */
  initiateOnDeviceConversionMeasurementWithEmailAddress?: (analytics: Analytics, email: string) => unknown
}

export function createFirebaseModule<Analytics, Kit extends FirebaseKit<Analytics>>(
  loading: Promise<Kit & FirebaseKit<Analytics>>,
  start: (kit: Kit) => Analytics,
): AnalyticsModule {
  const starting = loading.then(kit => ({ kit, analytics: start(kit) }))
  const use = (call: (kit: FirebaseKit<Analytics>, analytics: Analytics) => unknown) => {
    starting.then(({ kit, analytics }) => call(kit, analytics)).catch(() => {})
  }
  const logEvent: AnalyticsModule['logEvent'] = (name, parameters) =>
    use((kit, analytics) => kit.logEvent(analytics, name.slice(0, LONGEST_NAME), parameters))
  const setUserId = (id: string | null) => use((kit, analytics) => kit.setUserId(analytics, id))
  return {
    name: 'Firebase',
    init: async () => {},
    logEvent,
    setUserId,
    setUserProperties: properties =>
      use((kit, analytics) => kit.setUserProperties(analytics, stringifyMapValues(properties))),
    reset: () => setUserId(null),
    logSignUp: ({ option }) => logEvent(SIGN_UP_EVENT, { option }),
    initiateOnDeviceConversionMeasurementWithEmailAddress: email =>
      use((kit, analytics) => kit.initiateOnDeviceConversionMeasurementWithEmailAddress?.(analytics, email)),
  }
}
