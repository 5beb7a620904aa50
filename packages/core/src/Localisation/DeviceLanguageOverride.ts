import { SyncStorage } from '@core/Storage/SyncStorage'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'

type SetLocale = (locale: string) => void

let applyLocale: SetLocale | undefined

/** The language that the user picked in place of the device's. It stays until another is picked. */
export const DeviceLanguageOverride = {
  /** Called once at the start, with what makes the app speak another language. */
  init(setLocale: SetLocale) {
    applyLocale = setLocale
    const override = DeviceLanguageOverride.getOverride()
    if (override) setLocale(override)
  },
  getOverride: () => SyncStorage.get(SyncStorageKey.SystemLanguage),
  setOverride(locale: string) {
    SyncStorage.set(SyncStorageKey.SystemLanguage, locale)
    applyLocale?.(locale)
  },
}
