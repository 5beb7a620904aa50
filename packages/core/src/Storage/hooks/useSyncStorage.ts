import { useEffect, useState } from 'react'
import { SyncStorage } from '../SyncStorage'
import type { SyncStorageKey } from '../SyncStorageKey'

type Options = {
  /** Also follows changes made elsewhere. */
  withSubscribe?: boolean
}

function decode(text: string | undefined) {
  if (text === undefined) return undefined
  try {
    return JSON.parse(text)
  } catch {
    return text
  }
}

const encode = (value: unknown) => (typeof value === 'string' ? value : JSON.stringify(value))

/** A state under a key of SyncStorage: texts as they are, all else as JSON. Null and undefined remove the key. */
export function useSyncStorage<Value>(key: SyncStorageKey, { withSubscribe = false }: Options = {}) {
  const [firstKey] = useState(key)
  const [value, setValue] = useState<Value | null | undefined>(() => decode(SyncStorage.get(key)))

  useEffect(() => {
    if (!withSubscribe) return
    const id = SyncStorage.subscribe(firstKey, text => setValue(decode(text)))
    return () => SyncStorage.unsubscribe(id)
  }, [firstKey, withSubscribe])

  const saveValue = (next: Value | null | undefined) => {
    if (next === null || next === undefined) SyncStorage.remove(key)
    else SyncStorage.set(key, encode(next))
    setValue(() => next)
  }
  return [value, saveValue] as const
}
