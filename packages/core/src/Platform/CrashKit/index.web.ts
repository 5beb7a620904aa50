import { sendWithKit } from './sendWithKit'
import type { SendCrashEvent, StartCrashKit } from './types'

async function loadKit(dsn: string) {
  const kit = await import('@sentry/browser')
  kit.init({ dsn, normalizeDepth: 20, defaultIntegrations: false })
  return kit
}

/** Loaded with the first report, since most visits have none. */
export const startCrashKit: StartCrashKit = dsn => {
  let send: SendCrashEvent | undefined
  return (event, hint) => {
    send ??= sendWithKit(loadKit(dsn))
    return send(event, hint)
  }
}
