import {
  array,
  boolean,
  defaulted,
  type Infer,
  integer,
  literal,
  nullable,
  object,
  optional,
  string,
  type,
} from 'superstruct'
import { COPIED_SETTINGS } from '../../../rules/src/studySettings.ts'
import { createSettingSchemas, getDefaults } from '../Decks/studySettings.ts'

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

/** Named like the columns that hold them. A file from before there was a setting has its default. */
const PackageSettingsSchema = defaulted(
  object(createSettingSchemas(COPIED_SETTINGS)),
  getDefaults(COPIED_SETTINGS),
)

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
