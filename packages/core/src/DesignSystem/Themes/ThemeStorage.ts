import { SyncStorage } from '@core/Storage/SyncStorage'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'
import { checkIsThemeID, type ThemeID } from './ThemeID'

/** The theme chosen by the user, if any. */
export const ThemeStorage = {
  get(): ThemeID | undefined {
    const id = SyncStorage.get(SyncStorageKey.ThemeOverride)
    return checkIsThemeID(id) ? id : undefined
  },
  set(id: ThemeID) {
    SyncStorage.set(SyncStorageKey.ThemeOverride, id)
  },
  remove() {
    SyncStorage.remove(SyncStorageKey.ThemeOverride)
  },
}
