import { checkIsAnswered } from './checkIsAnswered'
import type { SubscribeToNetwork } from './types'

/** Most browsers do not report the type of connection, so each counts as Wi-Fi, which costs the user nothing. */
export const subscribeToNetwork: SubscribeToNetwork = onReport => {
  const report = async () => {
    // The connection may be back by the time the request fails.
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
