import { secureStore } from '@core/Platform/SecureStore'
import { SyncStorageKey } from './SyncStorageKey'

/** All allowed names, since the secure store cannot list its content. */
const NAMES = [
  SyncStorageKey.NativeAccessToken,
  SyncStorageKey.FormerAccessTokens,
  SyncStorageKey.onboardingComplete,
  SyncStorageKey.LaunchFirstTime,
  SyncStorageKey.DebugMenuToken,
  SyncStorageKey.DebugMenuSecretToken,
] as const

type SInfoName = (typeof NAMES)[number]

/** Secrets, and the few facts that remain after the app is removed. */
export const SInfoStorage = {
  getItem: (name: SInfoName) => secureStore.getItem(name),
  setItem: (name: SInfoName, value: string) => secureStore.setItem(name, value),
  deleteItem: (name: SInfoName) => secureStore.deleteItem(name),
  getNames: (): readonly SInfoName[] => NAMES,
}
