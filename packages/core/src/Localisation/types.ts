/** A text with two forms: `one` for exactly 1, `other` for all other counts. */
export type PluralPair = { readonly one: string; readonly other: string }
export type Entry = string | PluralPair
export type Dictionary = Readonly<Record<string, Entry>>

/** The type of a translated dictionary: the same keys with entries of the same kind. */
export type TranslationOf<English extends Dictionary> = {
  readonly [Key in keyof English]: English[Key] extends string ? string : PluralPair
}

export type Language = 'en' | 'es' | 'fr' | 'pt' | 'de' | 'ja'
export type TranslatedLanguage = Exclude<Language, 'en'>

export type TextValue = string | number | readonly string[]
export type TextValues = Readonly<Record<string, TextValue>>
