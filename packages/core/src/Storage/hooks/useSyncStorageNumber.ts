import { useState } from 'react'
import { SyncStorage } from '../SyncStorage'
import type { SyncStorageKey } from '../SyncStorageKey'

/** Does not follow changes made elsewhere, unlike `usePersistedNumberState`. */
export function useSyncStorageNumber(key: SyncStorageKey) {
  const [value, setValue] = useState(() => SyncStorage.getNumber(key))

  const saveValue = (next: number) => {
    SyncStorage.setNumber(key, next)
    setValue(next)
  }
  return [value, saveValue] as const
}
