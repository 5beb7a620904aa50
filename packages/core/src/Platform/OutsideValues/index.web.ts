import { Config } from '@core/Config/Config'
import type { OutsideValues } from './types'

function createOutsideValues(): OutsideValues {
  let loading: Promise<ReturnType<typeof import('./firebaseRemoteConfig').startRemoteConfig>> | undefined
  const load = () => {
    loading ??= import('./firebaseRemoteConfig').then(kit => kit.startRemoteConfig(Config.firebaseWeb))
    return loading
  }
  return {
    fetch: async () => (await load()).fetch(),
    subscribe(onUpdate) {
      const subscription = load().then(config => config.subscribe(onUpdate))
      // If the kit failed to load, there is nothing to stop.
      return () => void subscription.then(end => end()).catch(() => {})
    },
  }
}

export const outsideValues = Config.firebaseWeb.apiKey ? createOutsideValues() : undefined
