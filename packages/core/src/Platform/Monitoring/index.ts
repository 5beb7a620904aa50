import { hideValues } from './hideValues'
import type { Monitoring } from './types'

type Kit = typeof import('@datadog/mobile-react-native')

const LONG_TASK_MS = 100

let kit: Kit | undefined
let screen = ''

export const monitoring: Monitoring = {
  async start({ applicationId, clientToken, site, env, sessionSampleRate, resourceTraceSampleRate }) {
    const loaded = await import('@datadog/mobile-react-native')
    const { CoreConfiguration, DdRum, DdSdkReactNative, RumConfiguration, TrackingConsent } = loaded
    // The kit lets its events be changed, but not their addresses.
    const { startResource } = DdRum
    DdRum.startResource = (key, method, url, ...rest) => startResource(key, method, hideValues(url), ...rest)
    const rumConfiguration = new RumConfiguration(applicationId, true, true, true, {
      sessionSampleRate,
      resourceTraceSampleRate,
      longTaskThresholdMs: LONG_TASK_MS,
    })
    const options = { site, service: 'tavo-mobile', rumConfiguration }
    await DdSdkReactNative.initialize(
      new CoreConfiguration(clientToken, env, TrackingConsent.GRANTED, options),
    )
    kit = loaded
    if (screen) monitoring.noteScreen(screen)
  },
  noteScreen(name) {
    screen = name
    kit?.DdRum.startView(name, name)
  },
}
