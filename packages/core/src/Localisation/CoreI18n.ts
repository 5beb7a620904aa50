import { coreDictionaries } from './Dictionaries'
import type { laterEnglish } from './Dictionaries/en/later'
import { defaultAppRelatedI18nOptions } from './defaultAppRelatedI18nOptions'
import type { PlainKeyOf, TextArguments } from './TextOptions'
import { translationTable } from './TranslationTable'

export type CoreDictionary = typeof coreDictionaries.english & typeof laterEnglish
/** The key of any text of the core set. */
type CoreTextKey = keyof CoreDictionary
/** The key of a text that needs no values. Tables of titles hold these. */
export type CorePlainKey = PlainKeyOf<CoreDictionary>

translationTable.addSet(coreDictionaries)

/** The texts of the core package in the language in force. */
export const CoreI18n = {
  t: <Key extends CoreTextKey>(key: Key, ...[values]: TextArguments<CoreDictionary, Key>): string =>
    translationTable.translate(key, { ...values, ...defaultAppRelatedI18nOptions }),
  /** Whether a text, such as one that the service sent, is the key of an entry. */
  has: (text: string): text is CorePlainKey => translationTable.has(text),
  getLocale: translationTable.getLocale,
}
