import {
  array,
  boolean,
  defaulted,
  enums,
  type Infer,
  integer,
  literal,
  nullable,
  number,
  optional,
  record,
  size,
  string,
  type,
} from 'superstruct'
import { DailyLimitSchema, INTERVAL_SCHEMAS } from '../Algorithm/algorithmLimits.ts'
import { createCardPresets } from '../CardPresets/CardPresets.ts'

/**
 * Tavo's own package, ".ofc", is a zip:
 *
 * - `manifest.json`: the decks and how they are studied
 * - `notes.jsonl`: a note a line, in the order in which they were written
 * - `media/12.png`: pictures and sounds by number
 *
 * Later versions go on reading earlier packages. A package that an older version can't read needs a higher number.
 */
export const PACKAGE_VERSION = 1
export const MANIFEST_FILE = 'manifest.json'
export const NOTES_FILE = 'notes.jsonl'
export const MEDIA_FILE = /^media\/(\d{1,9})\.[a-z\d]{1,5}$/

const SwitchSchema = enums([0, 1])
const LanguageSchema = nullable(size(string(), 0, 20))

/** Named like the columns that hold them. */
const PackageSettingsSchema = type({
  algorithm_preset: enums(['custom', 'general', 'languages', 'medical', 'speed_learning']),
  ...INTERVAL_SCHEMAS,
  new_cards_per_day: DailyLimitSchema,
  max_cards_per_day: DailyLimitSchema,
  shuffle_cards: SwitchSchema,
  card_preset_id: enums(createCardPresets('').map(({ id }) => id)),
  font_settings: record(
    enums(['desktop', 'tablet', 'phone']),
    nullable(
      type({
        size: number(),
        alignment: enums(['left', 'center', 'right']),
        fontFamily: optional(size(string(), 0, 100)),
      }),
    ),
  ),
  tts_whole_card: SwitchSchema,
  tts_autoplay: SwitchSchema,
  tts_front_language: LanguageSchema,
  tts_back_language: LanguageSchema,
})
export type PackageSettings = Infer<typeof PackageSettingsSchema>

const PackageDeckSchema = type({
  id: integer(),
  /** A deck earlier in the list. Null for the first deck only. */
  parentId: nullable(integer()),
  name: string(),
})
export type PackageDeck = Infer<typeof PackageDeckSchema>

export const PackageManifestSchema = type({
  format: literal('tavo-deck'),
  version: integer(),
  hasProgress: defaulted(boolean(), false),
  decks: array(PackageDeckSchema),
  settings: optional(PackageSettingsSchema),
})
export type PackageManifest = Infer<typeof PackageManifestSchema>
