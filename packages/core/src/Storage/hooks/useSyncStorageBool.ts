import { useState } from 'react'
import { SyncStorage } from '../SyncStorage'
import type { SyncStorageKey } from '../SyncStorageKey'

/** Does not follow changes made elsewhere, unlike `usePersistedBooleanState`. */
export function useSyncStorageBool(key: SyncStorageKey, defaultValue?: boolean) {
  const [value, setValue] = useState(() => SyncStorage.getBool(key, defaultValue))

  const saveValue = (next: boolean) => {
    SyncStorage.setBool(key, next)
    setValue(next)
  }
  return [value, saveValue] as const
}
