import type { RemoteConfigKey, RemoteConfigKeyOf, RemoteConfigValues } from './remoteConfigDefaults'

/** Holds callbacks until something has been made ready. */
class InitCallbackHelper {
  private isInitialized = false
  private afterInitCallbacks: (() => void)[] = []

  runAfterInit(callback: () => void) {
    if (this.isInitialized) callback()
    else this.afterInitCallbacks.push(callback)
  }

  setInitialized() {
    this.isInitialized = true
    const callbacks = this.afterInitCallbacks
    this.afterInitCallbacks = []
    for (const callback of callbacks) callback()
  }
}

/** Where changed values come from. Without one the defaults hold. */
type RemoteConfigSource = {
  fetch: () => Promise<Partial<RemoteConfigValues>>
  subscribe?: (onUpdate: () => void) => () => void
}

let values: Partial<RemoteConfigValues> = {}
let source: RemoteConfigSource | undefined
const initCallbackHelper = new InitCallbackHelper()

async function activate() {
  if (source) values = { ...values, ...(await source.fetch()) }
}

/** Settings that can be changed from afar. A value read before they have arrived is the default. */
export const RemoteConfig = {
  async registerDefaults(defaults: RemoteConfigValues, remoteSource?: RemoteConfigSource) {
    values = { ...defaults }
    source = remoteSource
    try {
      await activate()
      initCallbackHelper.setInitialized()
    } catch {
      // Without a connection the defaults hold for this run.
    }
  },

  getNumber: (key: RemoteConfigKeyOf<number>): number => values[key] ?? 0,
  getString: (key: RemoteConfigKeyOf<string>): string => values[key] ?? '',
  getBoolean: (key: RemoteConfigKeyOf<boolean>): boolean => values[key] ?? false,
  getBooleanOrDefault: (key: RemoteConfigKeyOf<boolean>, fallback: boolean): boolean =>
    values[key] ?? fallback,
  getJSON: <Key extends RemoteConfigKey>(key: Key): RemoteConfigValues[Key] | undefined => values[key],

  runAfterInit: (callback: () => void) => initCallbackHelper.runAfterInit(callback),

  /** Calls back after each change that arrives while the app runs. */
  onUpdate(listener: () => void): () => void {
    const unsubscribe = source?.subscribe?.(() => {
      activate().then(listener, () => {})
    })
    return unsubscribe ?? (() => {})
  },
}
