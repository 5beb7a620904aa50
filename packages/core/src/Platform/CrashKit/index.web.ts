import { sendWithKit } from './sendWithKit'
import type { StartCrashKit } from './types'

async function loadKit(dsn: string) {
  const kit = await import('@sentry/browser')
  if (!kit.isInitialized()) {
    // Keeps reports that can't be sent, for example without a connection.
    const transport = kit.makeBrowserOfflineTransport(kit.makeFetchTransport)
    kit.init({ dsn, transport, normalizeDepth: 20, defaultIntegrations: false })
  }
  return kit
}

/** Loaded with the first report, since most visits have none. */
export const startCrashKit: StartCrashKit =
  dsn =>
  (...report) =>
    sendWithKit(loadKit(dsn))(...report)
