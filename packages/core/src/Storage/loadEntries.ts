import { keyValueStore } from '@core/Platform/KeyValueStore'
import { LogError } from '@core/Services/CrashReporting/Log'
import { isPrefixedKey } from './keyPrefix'

type Entry = readonly [key: string, text: string | null]

async function loadOneByOne(keys: readonly string[]) {
  const entries: Entry[] = []
  for (const key of keys) {
    try {
      entries.push([key, await keyValueStore.getItem(key)])
    } catch (error) {
      LogError(error, { prefix: 'SyncStorage', extra: { key } })
    }
  }
  return entries
}

/**
 * All readable entries. Android refuses rows above about 2 MB, and a single one fails the request for all keys: the
 * others are then read one by one.
 */
export async function loadEntries(): Promise<readonly Entry[]> {
  try {
    const keys = (await keyValueStore.getAllKeys()).filter(isPrefixedKey)
    return await keyValueStore.multiGet(keys).catch(() => loadOneByOne(keys))
  } catch (error) {
    LogError(error, { prefix: 'SyncStorage' })
    return []
  }
}
