import { DEFAULT_LANGUAGE, DeviceSupportedLanguages } from './Languages'
import { translationTable } from './TranslationTable'
import type { Language } from './types'

const isSupported = (code: string): code is Language => Object.hasOwn(DeviceSupportedLanguages, code)

/** The supported language in force: the device's, or the one that the user picked. */
export function getDeviceLanguage(): Language {
  const code = translationTable.getLocale().slice(0, 2)
  return isSupported(code) ? code : DEFAULT_LANGUAGE
}
