import { secureStore } from '@core/Platform/SecureStore'
import { SyncStorageKey } from './SyncStorageKey'

/** The secure store cannot list what it holds, so these are all the names that it may be used with. */
const NAMES = [
  SyncStorageKey.NativeAccessToken,
  SyncStorageKey.FormerAccessTokens,
  SyncStorageKey.onboardingComplete,
  SyncStorageKey.LaunchFirstTime,
  SyncStorageKey.DebugMenuToken,
  SyncStorageKey.DebugMenuSecretToken,
] as const

type SInfoName = (typeof NAMES)[number]

/** Secrets, and the few facts that outlive a removal of the app. */
export const SInfoStorage = {
  getItem: (name: SInfoName) => secureStore.getItem(name),
  setItem: (name: SInfoName, value: string) => secureStore.setItem(name, value),
  deleteItem: (name: SInfoName) => secureStore.deleteItem(name),
  getNames: (): readonly SInfoName[] => NAMES,
}
