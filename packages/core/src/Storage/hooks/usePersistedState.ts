import { type SetStateAction, useCallback, useEffect, useState } from 'react'
import { SyncStorage } from '../SyncStorage'
import type { SyncStorageKey } from '../SyncStorageKey'

const resolve = (action: SetStateAction<string>, previous: string) =>
  typeof action === 'function' ? action(previous) : action

/** A persisted state. All components with the same key share its value. */
export function usePersistedState(key: SyncStorageKey, defaultValue: string) {
  const read = useCallback((): string => {
    return SyncStorage.get(key) ?? defaultValue
  }, [key, defaultValue])
  const [value, setValue] = useState(read)

  useEffect(() => {
    const id = SyncStorage.subscribe(key, setValue)
    return () => SyncStorage.unsubscribe(id)
  }, [key])

  const set = useCallback(
    (action: SetStateAction<string>) => {
      // The storage notifies all subscribers, including this hook.
      SyncStorage.set(key, resolve(action, read()))
    },
    [key, read],
  )
  return [value, set] as const
}

export function usePersistedNumberState(key: SyncStorageKey, defaultValue: number) {
  const [text, setText] = usePersistedState(key, String(defaultValue))
  const set = useCallback((value: number) => setText(String(value)), [setText])
  return [Number(text), set] as const
}

export function usePersistedBooleanState(key: SyncStorageKey, defaultValue: boolean) {
  const [text, setText] = usePersistedState(key, String(defaultValue))
  const set = useCallback((value: boolean) => setText(String(value)), [setText])
  return [text === 'true', set] as const
}
