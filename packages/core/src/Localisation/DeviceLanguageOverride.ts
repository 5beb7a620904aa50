import { SyncStorage } from '@core/Storage/SyncStorage'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'

type SetLocale = (locale: string) => void

let applyLocale: SetLocale | undefined

/** The language that the user has chosen instead of the device's. */
export const DeviceLanguageOverride = {
  /** Called once at the start, with the function that changes the app's language. */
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
