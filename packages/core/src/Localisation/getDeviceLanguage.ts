import { DEFAULT_LANGUAGE, DeviceSupportedLanguages } from './Languages'
import { translationTable } from './TranslationTable'
import type { Language } from './types'

const isSupported = (code: string): code is Language => Object.hasOwn(DeviceSupportedLanguages, code)

/** The current language: the device's or the user's choice. */
export function getDeviceLanguage(): Language {
  const code = translationTable.getLocale().slice(0, 2)
  return isSupported(code) ? code : DEFAULT_LANGUAGE
}
