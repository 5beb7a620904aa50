import type { Language, TranslatedLanguage } from './types'

export type LocalizedItem<Value> = Readonly<Record<Language, Value>>

/** A value for each language, such as a picture with text. Missing ones fall back to English. */
export function createLocalizedItem<Value>(
  values: { en: Value } & Partial<Record<TranslatedLanguage, Value>>,
): LocalizedItem<Value> {
  const pick = (language: Language) => values[language] || values.en
  return { en: values.en, es: pick('es'), fr: pick('fr'), pt: pick('pt'), de: pick('de'), ja: pick('ja') }
}
