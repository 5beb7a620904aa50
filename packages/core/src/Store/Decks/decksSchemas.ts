import {
  DeckCollaboratorSchema,
  DeckIdSchema,
  DecksHierarchySchema,
  FolderIdSchema,
  NotesCountersSchema,
} from '@core/Models/Deck'
import { AlgorithmPreset, AlgorithmType, DeckState } from '@core/Models/DeckEnums'
import { enumOf } from '@core/Models/enumOf'
import {
  array,
  boolean,
  type Infer,
  nullable,
  number,
  object,
  optional,
  record,
  string,
  type,
} from 'superstruct'

export const AlgorithmSettingsSchema = type({
  algorithmPreset: enumOf(AlgorithmPreset),
  algorithmType: enumOf(AlgorithmType),
  /** The learning steps, with blanks between them. */
  stepsInMinutes: string(),
  easyBonusPercent: number(),
  intervalModifierPercent: number(),
  maxIntervalMinutes: number(),
})
export type AlgorithmSettings = Infer<typeof AlgorithmSettingsSchema>

export const DEFAULT_ALGORITHM_SETTINGS: AlgorithmSettings = {
  algorithmPreset: AlgorithmPreset.general,
  algorithmType: AlgorithmType.spacedRepetition,
  stepsInMinutes: '1 15',
  easyBonusPercent: 0,
  intervalModifierPercent: 0,
  maxIntervalMinutes: 0,
}

export const ArchivedDeckSchema = type({
  id: DeckIdSchema,
  name: string(),
  algorithmPreset: enumOf(AlgorithmPreset),
  folderId: nullable(FolderIdSchema),
  totalCardsCount: number(),
  ttsEnabled: boolean(),
  ttsWholeCardPronunciation: boolean(),
  sharingEnabled: boolean(),
})
export type ArchivedDeck = Infer<typeof ArchivedDeckSchema>
export const ArchivedDecksAPIResponseSchema = type({ decks: array(ArchivedDeckSchema) })

export const DeckCollaboratorsAPIResponseSchema = type({
  owner: DeckCollaboratorSchema,
  /** Without the owner. */
  deckCollaborators: array(DeckCollaboratorSchema),
})

export const DeckImportStatusAPIResponseSchema = type({ ids: array(DeckIdSchema) })

/** Where a deck file is posted, with the form fields that go along. */
export const DeckImportUploadUrlAPIResponseSchema = type({
  url: string(),
  fields: record(string(), string()),
  key: string(),
  deck_import_token: string(),
  expires_at: string(),
})

/** The decks on which the service is still at work. */
export const DecksPollingAPIResponseSchema = array(
  type({
    id: DeckIdSchema,
    state: enumOf(DeckState),
    counters: nullable(NotesCountersSchema),
    folderId: optional(nullable(FolderIdSchema)),
  }),
)
export type DecksPolling = Infer<typeof DecksPollingAPIResponseSchema>

export const ExportDeckAsCsvAPIResponseSchema = object({ id: number(), state: string(), file: string() })
export type CsvExport = Infer<typeof ExportDeckAsCsvAPIResponseSchema>
export const ExportDeckStatusAPIResponseSchema = type({ id: number(), state: string(), file: string() })
export const ExportDeckAsOFCAPIResponseSchema = object({ deck_export_id: number() })

export const SearchedImageSchema = type({
  id: string(),
  preview: string(),
  url: string(),
  author: type({ username: string(), link: string(), fullName: string() }),
})
export type SearchedImage = Infer<typeof SearchedImageSchema>
export const GetImagesByQueryAPIResponseSchema = object({ images: array(SearchedImageSchema) })

/** The whole tree outside folders. */
export const MoveDeckAPIResponseSchema = type({ hierarchy: DecksHierarchySchema })
export const RemoveSharedDeckAPIResponseSchema = type({ deckId: DeckIdSchema })
