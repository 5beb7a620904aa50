import type { SubscribeToNetwork } from './types'

/** Most browsers don't say how they are connected: that counts as Wi-Fi, which costs the user nothing. */
export const subscribeToNetwork: SubscribeToNetwork = onReport => {
  const report = () =>
    onReport({ type: navigator.onLine ? 'wifi' : 'none', isInternetReachable: navigator.onLine })

  report()
  window.addEventListener('online', report)
  window.addEventListener('offline', report)
  return () => {
    window.removeEventListener('online', report)
    window.removeEventListener('offline', report)
  }
}
