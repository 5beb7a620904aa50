import type { CoreDictionary } from '@core/Localisation/CoreI18n'
import '@core/Localisation/CoreI18n'
import { defaultAppRelatedI18nOptions } from '@core/Localisation/defaultAppRelatedI18nOptions'
import type { PlainKeyOf, TextArguments } from '@core/Localisation/TextOptions'
import { translationTable } from '@core/Localisation/TranslationTable'
import { english } from './Dictionaries/en'

type AppDictionary = Omit<typeof english, keyof CoreDictionary> & CoreDictionary
export type TextKey = keyof AppDictionary
export type PlainTextKey = PlainKeyOf<AppDictionary>

translationTable.addSet({ english, load: {} })

/** The texts of the app and of the core package, and the language that both speak. */
export const I18n = {
  t: <Key extends TextKey>(key: Key, ...[values]: TextArguments<AppDictionary, Key>): string =>
    translationTable.translate(key, { ...values, ...defaultAppRelatedI18nOptions }),
  getLocale: translationTable.getLocale,
  setLocale: (locale: string) => translationTable.setLocale(locale),
}
