import type { OutsideValues } from './types'

/** The shared interface of the kits for phones and browsers. */
type RemoteConfigKit<Config> = {
  fetchAndActivate: (config: Config) => Promise<boolean>
  getAll: (config: Config) => Record<string, { asString: () => string }>
  onConfigUpdate: (
    config: Config,
    observer: { next: () => void; error: () => void; complete: () => void },
  ) => () => void
}

const LONGEST_WAIT = 10_000

type Settings = { minimumFetchIntervalMillis: number; fetchTimeoutMillis: number }

export function createFirebaseValues<
  Config extends { settings: Settings },
  Kit extends RemoteConfigKit<Config>,
>(loadKit: () => Promise<Kit & RemoteConfigKit<Config>>, start: (kit: Kit) => Config): OutsideValues {
  let loading: Promise<{ kit: RemoteConfigKit<Config>; config: Config }> | undefined
  const load = () => {
    loading ??= loadKit().then(kit => {
      const config = start(kit)
      // Replaced as a whole, since the kit for phones ignores a change of a single setting.
      config.settings = { minimumFetchIntervalMillis: 0, fetchTimeoutMillis: LONGEST_WAIT }
      return { kit, config }
    })
    return loading
  }
  return {
    async fetch() {
      const { kit, config } = await load()
      await kit.fetchAndActivate(config)
      const values = Object.entries(kit.getAll(config))
      return Object.fromEntries(values.map(([key, value]) => [key, value.asString()]))
    },
    subscribe(onUpdate) {
      const observer = { next: onUpdate, error: () => {}, complete: () => {} }
      const subscription = load().then(({ kit, config }) => kit.onConfigUpdate(config, observer))
      // If the kit failed to load, there is nothing to stop.
      return () => void subscription.then(end => end()).catch(() => {})
    },
  }
}
