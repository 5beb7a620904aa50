import { type CoreDictionary, CoreI18n } from '@core/Localisation/CoreI18n'
import { defaultAppRelatedI18nOptions } from '@core/Localisation/defaultAppRelatedI18nOptions'
import { detectLanguage } from '@core/Localisation/detectLanguage'
import type { PlainKeyOf, TextArguments } from '@core/Localisation/TextOptions'
import { translationTable } from '@core/Localisation/TranslationTable'
import { IS_WEB } from '@core/Platform/Flags'
import { locales } from '@core/Platform/Locales'
import { rootView } from '@core/Platform/RootView'
import { LogError } from '@core/Services/CrashReporting/Log'
import { appDictionaries } from './Dictionaries'
import type { laterEnglish } from './Dictionaries/en/later'

type OwnDictionary = typeof appDictionaries.english & typeof laterEnglish
type AppDictionary = Omit<OwnDictionary, keyof CoreDictionary> & CoreDictionary
/** The keys of the app's and the core's texts. */
type TextKey = keyof AppDictionary
/** The keys of texts without placeholders, for tables of titles. */
export type PlainTextKey = PlainKeyOf<AppDictionary>

function speak(locale: string) {
  translationTable.setLocale(locale)
  rootView.setLanguage(locale)
}

const deviceLocale = IS_WEB ? detectLanguage() : locales.getPreferred()[0]
if (deviceLocale) speak(deviceLocale)

// The import of CoreI18n has already added the core texts, which win if both sets contain a key.
translationTable.addSet(appDictionaries)

/** The texts of the app and the core package, and their common language. */
export const I18n = {
  t: <Key extends TextKey>(key: Key, ...[values]: TextArguments<AppDictionary, Key>): string =>
    translationTable.translate(key, { ...values, ...defaultAppRelatedI18nOptions }),
  getLocale: CoreI18n.getLocale,
  /** Changes the language at once. Texts are in English until it has loaded. */
  setLocale(locale: string) {
    speak(locale)
    I18n.loadTexts()
  },
  /** Loads the texts of the current language. Never rejects, since English is the fallback. */
  loadTexts: (): Promise<void> => translationTable.load().catch(error => LogError(error)),
  isLoaded: () => translationTable.isLoaded(),
}
