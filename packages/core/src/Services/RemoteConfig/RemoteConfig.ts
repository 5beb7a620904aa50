import {
  REMOTE_CONFIG_DEFAULTS,
  type RemoteConfigKey,
  type RemoteConfigKeyOf,
  type RemoteConfigValues,
} from './remoteConfigDefaults'

/** Holds callbacks until the values are ready. */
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

/** The values are edited by hand, so any type is possible. Some sources provide only texts. */
export type ReceivedValues = Record<string, unknown>

/** The source of changed values. Without one the defaults apply. */
export type RemoteConfigSource = {
  /** The values of an earlier start, used until the next answer. */
  getLast?: () => ReceivedValues
  fetch: () => Promise<ReceivedValues>
  subscribe?: (onUpdate: (received: ReceivedValues) => void) => () => void
}

let defaults = REMOTE_CONFIG_DEFAULTS
let values: Partial<RemoteConfigValues> = defaults
let source: RemoteConfigSource | undefined
const initCallbackHelper = new InitCallbackHelper()

function parse(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    return undefined
  }
}

/** Ignores values whose type differs from their default. */
function adopt(received: ReceivedValues) {
  const changes = Object.entries(defaults).flatMap(([key, fallback]) => {
    const form = typeof (fallback ?? {})
    const given = received[key]
    const value = typeof given === 'string' && form !== 'string' ? parse(given) : given
    return typeof value === form && value !== null ? [[key, value]] : []
  })
  values = { ...defaults, ...Object.fromEntries(changes) }
}

function activate(received: ReceivedValues) {
  adopt(received)
  initCallbackHelper.setInitialized()
}

/** Settings that can change without an update of the app. Before they have loaded, the last known values apply. */
export const RemoteConfig = {
  async registerDefaults(newDefaults: RemoteConfigValues, remoteSource?: RemoteConfigSource) {
    defaults = newDefaults
    source = remoteSource
    adopt(source?.getLast?.() ?? {})
    try {
      activate(source ? await source.fetch() : {})
    } catch {
      // Offline the last values apply for this run.
    }
  },

  getNumber: (key: RemoteConfigKeyOf<number>): number => values[key] ?? 0,
  getString: (key: RemoteConfigKeyOf<string>): string => values[key] ?? '',
  getBoolean: (key: RemoteConfigKeyOf<boolean>): boolean => values[key] ?? false,
  getBooleanOrDefault: (key: RemoteConfigKeyOf<boolean>, fallback: boolean): boolean =>
    values[key] ?? fallback,
  getJSON: <Key extends RemoteConfigKey>(key: Key): RemoteConfigValues[Key] | undefined => values[key],

  runAfterInit: (callback: () => void) => initCallbackHelper.runAfterInit(callback),

  /** Calls back after each change while the app is running. */
  onUpdate(listener: () => void): () => void {
    const unsubscribe = source?.subscribe?.(received => {
      activate(received)
      listener()
    })
    return unsubscribe ?? (() => {})
  },
}
