import { isEmpty, SIGN_UP_EVENT } from './analyticsValues'
import type { AnalyticsModule, AnalyticsParameters } from './types'

/** The shared interface of the kits for phones and browsers. */
type AmplitudeKit<Identify> = {
  Identify: new () => Identify
  identify: (identify: Identify) => unknown
  track: (name: string, parameters?: AnalyticsParameters) => unknown
  setUserId: (id: string) => void
  reset: () => void
}

type Changes = { set: (name: string, value: string) => unknown; unset: (name: string) => unknown }

export function createAmplitudeModule<Identify extends Changes, Kit extends AmplitudeKit<Identify>>(
  loading: Promise<Kit & AmplitudeKit<Identify>>,
  start: (kit: Kit) => Promise<unknown>,
): AnalyticsModule {
  const use = (call: (kit: AmplitudeKit<Identify>) => void) => {
    loading.then(call).catch(() => {})
  }
  return {
    name: 'Amplitude',
    init: async () => void (await start(await loading)),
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
