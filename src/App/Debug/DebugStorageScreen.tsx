import { ActionSheet } from '@core/DesignSystem/ActionSheet/ActionSheet'
import { unprefixKey } from '@core/Storage/keyPrefix'
import { SyncStorage } from '@core/Storage/SyncStorage'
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

/** All that the device remembers of settings. A tap offers to forget one. */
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
  const keys = named.map(([key]) => key).filter(isSyncStorageKey)
  return (
    <DebugList
      sections={[
        {
          rows: keys
            .sort((one, other) => one.localeCompare(other))
            .map(key => ({
              title: key,
              subtitle: `${SYNC_STORAGE_KEY_DESCRIPTION_MAP[key]}\n${show(key, values.get(key))}`,
              onPress: () => askToDelete(key),
            })),
        },
      ]}
    />
  )
}
