/** A text with two forms: `one` for a count of exactly 1, `other` for every other count. */
export type PluralPair = { readonly one: string; readonly other: string }
export type Entry = string | PluralPair
export type Dictionary = Readonly<Record<string, Entry>>

/** What a translation of an English dictionary holds: the same keys, each with an entry of the same shape. */
export type TranslationOf<English extends Dictionary> = {
  readonly [Key in keyof English]: English[Key] extends string ? string : PluralPair
}

export type Language = 'en' | 'es' | 'fr' | 'pt' | 'de' | 'ja'
export type TranslatedLanguage = Exclude<Language, 'en'>

export type TextValue = string | number | readonly string[]
export type TextValues = Readonly<Record<string, TextValue>>
