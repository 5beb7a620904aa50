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
/** The key of any text, of the app's set or of the core's. */
type TextKey = keyof AppDictionary
/** The key of a text that needs no values. Tables of titles hold these. */
export type PlainTextKey = PlainKeyOf<AppDictionary>

function speak(locale: string) {
  translationTable.setLocale(locale)
  rootView.setLanguage(locale)
}

const deviceLocale = IS_WEB ? detectLanguage() : locales.getPreferred()[0]
if (deviceLocale) speak(deviceLocale)

// Importing CoreI18n above has put the core set in first, so that its texts win on the keys of both.
translationTable.addSet(appDictionaries)

/** The texts of the app and of the core package, and the language that both speak. */
export const I18n = {
  t: <Key extends TextKey>(key: Key, ...[values]: TextArguments<AppDictionary, Key>): string =>
    translationTable.translate(key, { ...values, ...defaultAppRelatedI18nOptions }),
  getLocale: CoreI18n.getLocale,
  /** Takes effect at once. English shows until the language's texts are loaded. */
  setLocale(locale: string) {
    speak(locale)
    I18n.loadTexts()
  },
  /** Loads the texts of the language in force. Without them English shows, so a failure stops nothing. */
  loadTexts: (): Promise<void> => translationTable.load().catch(error => LogError(error)),
  isLoaded: () => translationTable.isLoaded(),
}
