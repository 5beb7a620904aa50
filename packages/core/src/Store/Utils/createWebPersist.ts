import { LogError } from '@core/Services/CrashReporting/Log'
import { SyncStorage } from '@core/Storage/SyncStorage'
import { create, type StateCreator } from 'zustand'

type Options<State> = {
  /** The key in the storage. */
  name: string
  excludeKeys?: readonly (keyof State & string)[]
}

function restore(name: string): object {
  try {
    const stored: unknown = JSON.parse(SyncStorage.getDeprecated(name) ?? '{}')
    return typeof stored === 'object' && stored !== null ? stored : {}
  } catch (error) {
    LogError(error, { prefix: 'createWebPersist', extra: { name } })
    return {}
  }
}

/**
 * A small persisted store. Create it in a module that loads after startup, since `SyncStorage` cannot be read earlier.
 */
export function createWebPersist<State extends object>(
  initialize: StateCreator<State>,
  { name, excludeKeys = [] }: Options<State>,
) {
  const store = create<State>()((...tools) => ({ ...initialize(...tools), ...restore(name) }))
  const excluded = new Set<string>(excludeKeys)
  store.subscribe(state => {
    const kept = Object.entries(state).filter(([key]) => !excluded.has(key))
    SyncStorage.setDeprecated(name, JSON.stringify(Object.fromEntries(kept)))
  })
  return store
}
