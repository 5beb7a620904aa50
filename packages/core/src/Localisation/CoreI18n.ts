import { coreDictionaries } from './Dictionaries'
import type { laterEnglish } from './Dictionaries/en/later'
import { defaultAppRelatedI18nOptions } from './defaultAppRelatedI18nOptions'
import type { PlainKeyOf, TextArguments } from './TextOptions'
import { translationTable } from './TranslationTable'

export type CoreDictionary = typeof coreDictionaries.english & typeof laterEnglish
/** The keys of the core texts. */
type CoreTextKey = keyof CoreDictionary
/** The keys of texts without placeholders, for tables of titles. */
export type CorePlainKey = PlainKeyOf<CoreDictionary>

translationTable.addSet(coreDictionaries)

/** The texts of the core package in the current language. */
export const CoreI18n = {
  t: <Key extends CoreTextKey>(key: Key, ...[values]: TextArguments<CoreDictionary, Key>): string =>
    translationTable.translate(key, { ...values, ...defaultAppRelatedI18nOptions }),
  /** Whether a text, such as one from the service, is a key. */
  has: (text: string): text is CorePlainKey => translationTable.has(text),
  getLocale: translationTable.getLocale,
}
