import type { defaultAppRelatedI18nOptions } from './defaultAppRelatedI18nOptions'
import type { Dictionary, PluralPair, TextValue, TextValues } from './types'

type AppWideName = keyof typeof defaultAppRelatedI18nOptions

type PlaceholderOf<Text extends string> = Text extends `${string}{{${infer Name}}}${infer Rest}`
  ? Name | PlaceholderOf<Rest>
  : never

type NameIn<Text extends string> = Exclude<PlaceholderOf<Text>, AppWideName>

/** Only `other` needs the count, since `one` may write it out or omit it. */
type PairValues<Pair extends PluralPair> = [NameIn<Pair['other']>] extends [NameIn<Pair['one']>]
  ? { value: number } | { count: number } | { numberOfCards: number }
  : Readonly<
      Record<Exclude<NameIn<Pair['other']>, NameIn<Pair['one']>>, number> &
        Record<NameIn<Pair['one']>, string>
    >

/**
 * Texts that are also used with their placeholders: tooltips insert keys, and the deck picker shows only the verb until
 * a deck is selected.
 */
type OpenTextKey =
  'MoveDeck_button_title' | 'ShortcutTooltip_IOZoom_description' | 'ShortcutTooltip_cloze_description'

type ArgumentsOf<Key, Entry> = Key extends OpenTextKey
  ? [values?: TextValues]
  : Entry extends PluralPair
    ? [values: PairValues<Entry>]
    : Entry extends string
      ? [NameIn<Entry>] extends [never]
        ? [values?: TextValues]
        : [values: Readonly<Record<NameIn<Entry>, TextValue> & Partial<Record<AppWideName, string>>>]
      : never

/** The arguments for a text: a value for each placeholder in English. */
export type TextArguments<English extends Dictionary, Key extends keyof English> = ArgumentsOf<
  Key,
  English[Key]
>

/** The keys of texts without placeholders, for tables of titles. */
export type PlainKeyOf<English extends Dictionary> = {
  [Key in keyof English]: English[Key] extends string
    ? [NameIn<English[Key]>] extends [never]
      ? Key
      : never
    : never
}[keyof English]
