import { keyValueStore } from '@core/Platform/KeyValueStore'
import { LogError } from '@core/Services/CrashReporting/Log'
import { unprefixKey } from './keyPrefix'
import { SInfoStorage } from './SInfoStorage'
import { fastStoreMirror, SyncStorage } from './SyncStorage'
import { isSyncStorageKey } from './SyncStorageKey'
import { SYNC_STORAGE_KEY_SCOPE_TYPE_MAP, type SyncStorageScope } from './syncStorageKeyScopes'

/** The keys that a clearing of these scopes deletes: those outside the key table belong to no scope and go. */
export function filterKeys<Key extends string>(keys: readonly Key[], scopes?: readonly SyncStorageScope[]) {
  return keys.filter(key => {
    if (!key) return false
    const name = unprefixKey(key)
    return !isSyncStorageKey(name) || !scopes || scopes.includes(SYNC_STORAGE_KEY_SCOPE_TYPE_MAP[name])
  })
}

function clearMirror(scopes?: readonly SyncStorageScope[]) {
  try {
    for (const key of filterKeys(fastStoreMirror?.getAllKeys() ?? [], scopes)) fastStoreMirror?.remove(key)
  } catch (error) {
    LogError(error)
  }
}

/**
 * Deletes what the device's stores hold for the given scopes, or everything, and loads SyncStorage again.
 * The promise never rejects; `onComplete` is called only when all of it went well.
 */
export async function clearStorage(scopes?: readonly SyncStorageScope[], onComplete?: () => void) {
  clearMirror(scopes)
  try {
    await keyValueStore.multiRemove(filterKeys(await keyValueStore.getAllKeys(), scopes))
    await Promise.all(filterKeys(SInfoStorage.getNames(), scopes).map(SInfoStorage.deleteItem))
    await SyncStorage.init()
    onComplete?.()
  } catch (error) {
    LogError(error)
  }
}
