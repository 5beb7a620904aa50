import { locales } from '@core/Platform/Locales'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'
import { DEFAULT_LANGUAGE, WEB_SUPPORTED_LANGUAGES } from './Languages'

export const LANGUAGE_DETECTION_OPTIONS = {
  lookupLocalStorage: SyncStorageKey.locale,
  convertDetectedLanguage: (tag: string) =>
    WEB_SUPPORTED_LANGUAGES.find(({ short }) => short === tag.split('-', 1)[0])?.short ?? DEFAULT_LANGUAGE,
}

/** The web app's language until the user chooses one: the browser's at the first visit, then the stored one. */
export function detectLanguage() {
  const { lookupLocalStorage, convertDetectedLanguage } = LANGUAGE_DETECTION_OPTIONS
  const preferred = convertDetectedLanguage(locales.getPreferred()[0] ?? DEFAULT_LANGUAGE)
  try {
    const kept = locales.kept?.getItem(lookupLocalStorage)
    if (kept) return convertDetectedLanguage(kept)
    locales.kept?.setItem(lookupLocalStorage, preferred)
  } catch {
    // Without storage the language is detected at each visit.
  }
  return preferred
}
