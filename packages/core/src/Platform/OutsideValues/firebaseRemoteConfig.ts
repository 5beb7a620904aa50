import { type FirebaseOptions, initializeApp } from '@firebase/app'
import { fetchAndActivate, getAll, getRemoteConfig, onConfigUpdate } from '@firebase/remote-config'

export function startRemoteConfig(options: FirebaseOptions) {
  const config = getRemoteConfig(initializeApp(options))
  config.settings.minimumFetchIntervalMillis = 0
  return {
    async fetch() {
      await fetchAndActivate(config)
      return Object.fromEntries(Object.entries(getAll(config)).map(([key, value]) => [key, value.asString()]))
    },
    subscribe: (onUpdate: () => void) =>
      onConfigUpdate(config, { next: onUpdate, error: () => {}, complete: () => {} }),
  }
}
