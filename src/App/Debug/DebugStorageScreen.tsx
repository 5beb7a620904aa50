import { ActionSheet } from '@core/DesignSystem/ActionSheet/ActionSheet'
import { prefixKey, unprefixKey } from '@core/Storage/keyPrefix'
import { fastStoreMirror, SyncStorage } from '@core/Storage/SyncStorage'
import { isSyncStorageKey, SyncStorageKey } from '@core/Storage/SyncStorageKey'
import { SYNC_STORAGE_KEY_DESCRIPTION_MAP } from '@core/Storage/syncStorageKeyDescriptions'
import { useState } from 'react'
import { DebugList } from './DebugList'

const SECRETS: readonly string[] = [
  SyncStorageKey.DebugMenuToken,
  SyncStorageKey.DebugMenuSecretToken,
  SyncStorageKey.NativeAccessToken,
  SyncStorageKey.WebAccessToken,
]
const LONGEST_VALUE = 200

const show = (key: string, value: unknown) =>
  SECRETS.includes(key) ? '••••••' : (JSON.stringify(value) ?? '').slice(0, LONGEST_VALUE)

/** All stored settings. A tap offers to delete one. */
export function DebugStorageScreen() {
  const [entries, setEntries] = useState(() => SyncStorage.getAll())

  const askToDelete = (key: SyncStorageKey) =>
    ActionSheet.show(
      { title: key, options: ['Delete', 'Cancel'], destructiveButtonIndex: 0, cancelButtonIndex: 1 },
      index => {
        if (index !== 0) return
        SyncStorage.remove(key)
        setEntries(SyncStorage.getAll())
      },
    )
  const named = Object.entries(entries).map(([key, value]) => [unprefixKey(key), value] as const)
  const values = new Map(named)
  const keys = named
    .map(([key]) => key)
    .filter(isSyncStorageKey)
    .sort((one, other) => one.localeCompare(other))
  const describe = (key: SyncStorageKey, value: unknown) => ({
    title: key,
    subtitle: `${SYNC_STORAGE_KEY_DESCRIPTION_MAP[key]}\n${show(key, value)}`,
  })
  const mirrored = fastStoreMirror && {
    title: 'New storage (MMKV)',
    rows: keys.map(key => describe(key, fastStoreMirror?.getString(prefixKey(key)))),
  }
  return (
    <DebugList
      sections={[
        { rows: keys.map(key => ({ ...describe(key, values.get(key)), onPress: () => askToDelete(key) })) },
        ...(mirrored ? [mirrored] : []),
      ]}
    />
  )
}
