import { Config } from '@core/Config/Config'
import type { SubscribeToNetwork } from './types'

/**
 * Without a network, the browser counts as offline also where the service runs on the same machine. The app's own page
 * proves nothing: it may lie on the device.
 */
const checkIsAnswered = () =>
  fetch(`${Config.api.production}/status_test/204`, { method: 'HEAD', cache: 'no-store' }).then(
    ({ ok }) => ok,
    () => false,
  )

/** Most browsers don't say how they are connected: that counts as Wi-Fi, which costs the user nothing. */
export const subscribeToNetwork: SubscribeToNetwork = onReport => {
  const report = async () => {
    // The connection may be back when the question has failed.
    const isReachable = navigator.onLine || (await checkIsAnswered()) || navigator.onLine
    onReport({ type: isReachable ? 'wifi' : 'none', isInternetReachable: isReachable })
  }

  report()
  window.addEventListener('online', report)
  window.addEventListener('offline', report)
  return () => {
    window.removeEventListener('online', report)
    window.removeEventListener('offline', report)
  }
}
