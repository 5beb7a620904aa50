import {
  REMOTE_CONFIG_DEFAULTS,
  type RemoteConfigKey,
  type RemoteConfigKeyOf,
  type RemoteConfigValues,
} from './remoteConfigDefaults'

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

/** Written by hand elsewhere, so they can be of any form. Some sources know texts alone. */
type ReceivedValues = Record<string, unknown>

/** Where changed values come from. Without one the defaults hold. */
export type RemoteConfigSource = {
  /** What an earlier start has received. It holds until the next answer. */
  getLast?: () => ReceivedValues
  fetch: () => Promise<ReceivedValues>
  subscribe?: (onUpdate: () => void) => () => void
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

/** What is not of the form of its default is left out. */
function adopt(received: ReceivedValues) {
  const changes = Object.entries(defaults).flatMap(([key, fallback]) => {
    const form = typeof (fallback ?? {})
    const given = received[key]
    const value = typeof given === 'string' && form !== 'string' ? parse(given) : given
    return typeof value === form && value !== null ? [[key, value]] : []
  })
  values = { ...defaults, ...Object.fromEntries(changes) }
}

async function activate() {
  if (source) adopt(await source.fetch())
  initCallbackHelper.setInitialized()
}

/** Settings that can be changed from afar. A value read before they have arrived is the last known one. */
export const RemoteConfig = {
  async registerDefaults(newDefaults: RemoteConfigValues, remoteSource?: RemoteConfigSource) {
    defaults = newDefaults
    source = remoteSource
    adopt(source?.getLast?.() ?? {})
    // Without a connection the last values hold for this run.
    await activate().catch(() => undefined)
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
