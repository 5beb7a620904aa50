import { createPath } from '@core/API/createPath'
import { fetchInternalAuthorized } from '@core/API/fetchInternal'
import type { QueryRecord } from '@core/API/getQueryString'
import { withBody } from '@core/API/withBody'
import {
  type DeckCollaborator,
  DeckCollaboratorSchema,
  type DeckConfiguration,
  type DeckId,
  DecksDataSchema,
  type FolderId,
} from '@core/Models/Deck'
import type { AlgorithmPreset, DeckSource, DeckState } from '@core/Models/DeckEnums'
import { LightHierarchySchema } from '@core/Models/Hierarchy'
import { type DeckRevisionId, DeckRevisionSchema } from '@core/Models/PublicDeck'
import {
  SharedDeckExampleCardsSchema,
  SharedDeckExampleNotesSchema,
  SharedDeckSchema,
} from '@core/Models/SharedDeck'
import {
  type AlgorithmSettings,
  AlgorithmSettingsSchema,
  ArchivedDecksAPIResponseSchema,
  DeckCollaboratorsAPIResponseSchema,
  DeckImportStatusAPIResponseSchema,
  DeckImportUploadUrlAPIResponseSchema,
  DecksPollingAPIResponseSchema,
  ExportDeckAsCsvAPIResponseSchema,
  ExportDeckAsOFCAPIResponseSchema,
  ExportDeckStatusAPIResponseSchema,
  GetImagesByQueryAPIResponseSchema,
  MoveDeckAPIResponseSchema,
  RemoveSharedDeckAPIResponseSchema,
} from './decksSchemas'
import { type CPDType, getCPDConfiguration } from './getCPDConfiguration'

const GET = { method: 'GET' } as const
const POST = { method: 'POST' } as const
const DELETE = { method: 'DELETE' } as const

/** The token in a shared deck's path opens the deck, so logs show the path without it. */
const getSharedDeckRequest = (token: string, rest = '', query: QueryRecord = {}) => ({
  path: createPath(`v2/decks/${encodeURIComponent(token)}${rest}`, query),
  config: { maskedPath: `v2/decks/{token}${rest}` },
})

const updateDeck = (deckId: DeckId, deck: Record<string, unknown>) =>
  fetchInternalAuthorized({
    path: `decks/${deckId}`,
    requestInit: withBody('PUT', { deck }),
    schema: DecksDataSchema,
    shouldShowAlertIfFailed: true,
  })

/** Decks, their trees, sharing, publishing, the archive, exports and the image search. */
export const DecksAPI = {
  createDeck: (
    name: string,
    parent_id?: DeckId,
    folder_id?: FolderId,
    source?: DeckSource,
    state?: DeckState,
  ) =>
    fetchInternalAuthorized({
      path: 'decks',
      requestInit: withBody('POST', { deck: { name, parent_id, folder_id, source, state } }),
      schema: DecksDataSchema,
      shouldShowAlertIfFailed: true,
    }),

  activateDeck: (deckId: DeckId) =>
    fetchInternalAuthorized({
      path: `decks/${deckId}/activate`,
      requestInit: POST,
      shouldShowAlertIfFailed: true,
    }),

  /** Without `ids` all decks of the folder, or all that lie in none. */
  getDecks: (ids?: DeckId[], folderId?: FolderId) =>
    fetchInternalAuthorized({
      path: createPath('decks', { deck_ids: ids, folder_id: folderId }),
      requestInit: GET,
      schema: DecksDataSchema,
      isExpectedUnauthorized: true,
    }),

  getDeck: (deckId: DeckId) =>
    fetchInternalAuthorized({ path: `decks/${deckId}`, requestInit: GET, schema: DecksDataSchema }),

  deleteDeck: (deckId: DeckId, isSilent?: boolean) =>
    fetchInternalAuthorized({
      path: `decks/${deckId}`,
      requestInit: DELETE,
      shouldShowAlertIfFailed: !isSilent,
    }),

  /** Takes the changed fields by their names on the wire. */
  updateDeck,

  duplicateDeck: (
    deckId: DeckId,
    keep_progress: boolean,
    { destinationId, folderId }: { destinationId?: DeckId; folderId?: FolderId } = {},
  ) =>
    fetchInternalAuthorized({
      path: createPath(`decks/${deckId}/duplicate`, {
        keep_progress,
        destination_id: destinationId,
        folder_id: folderId,
      }),
      requestInit: POST,
    }),

  updateCPD: (
    deck: { id: DeckId; configuration: DeckConfiguration },
    cardsPerDay: number | null,
    type: CPDType,
  ) => updateDeck(deck.id, getCPDConfiguration(deck, cardsPerDay, type)),

  updateAlgorithmPreset: (deckId: DeckId, algorithm_preset: AlgorithmPreset) =>
    updateDeck(deckId, { algorithm_preset }),

  getDeckImportStatus: () =>
    fetchInternalAuthorized({
      path: 'deck_imports',
      requestInit: GET,
      schema: DeckImportStatusAPIResponseSchema,
    }),

  getDeckImportUploadUrl: (original_filename: string) =>
    fetchInternalAuthorized({
      path: 'deck_imports/upload_url',
      requestInit: withBody('POST', { original_filename }),
      schema: DeckImportUploadUrlAPIResponseSchema,
    }),

  /** Never repeated: a second import of the file would make a second deck. */
  finalizeDeckImport: (deck_import_token: string, folder_id?: FolderId) =>
    fetchInternalAuthorized({
      path: 'deck_imports',
      requestInit: withBody('POST', { deck_import_token, folder_id }),
      schema: DecksDataSchema,
      config: { retries: 0 },
    }),

  /** To the top level without a parent and a folder. */
  moveDeck: (deck_id: DeckId, parent_deck_id?: DeckId, folder_id?: FolderId) =>
    fetchInternalAuthorized({
      path: createPath('decks/move_deck', { deck_id, parent_deck_id, folder_id }),
      requestInit: POST,
      schema: MoveDeckAPIResponseSchema,
      shouldShowAlertIfFailed: true,
    }),

  reorderDecks: (deckIds: DeckId[]) =>
    fetchInternalAuthorized({
      path: createPath('decks/reorder', { deck_ids: deckIds }),
      requestInit: POST,
      shouldShowAlertIfFailed: true,
    }),

  resetProgress: (deckId: DeckId) =>
    fetchInternalAuthorized({
      path: `decks/${deckId}/reset_progress`,
      requestInit: POST,
      schema: DecksDataSchema,
      shouldShowAlertIfFailed: true,
    }),

  reportDeck: (deckId: DeckId, report_text: string) =>
    fetchInternalAuthorized({
      path: `decks/${deckId}/report`,
      requestInit: withBody('POST', { report_text }),
      shouldShowAlertIfFailed: true,
    }),

  getSharedDeck: (token: string) =>
    fetchInternalAuthorized({
      ...getSharedDeckRequest(token),
      requestInit: GET,
      schema: SharedDeckSchema,
    }),

  getSharedDeckNotes: (token: string, limit: number, offset: number) =>
    fetchInternalAuthorized({
      ...getSharedDeckRequest(token, '/notes', { offset, limit }),
      requestInit: GET,
      schema: SharedDeckExampleNotesSchema,
    }),

  getSharedDeckCards: (token: string, limit: number, offset: number) =>
    fetchInternalAuthorized({
      ...getSharedDeckRequest(token, '/cards', { offset, limit, html_preview: true }),
      requestInit: GET,
      schema: SharedDeckExampleCardsSchema,
    }),

  addSharedDeck: (user_id: number | undefined, sharing_token: string) =>
    fetchInternalAuthorized({
      path: 'deck_collaborators',
      requestInit: withBody('POST', { user_id, sharing_token }),
      schema: DecksDataSchema,
      shouldShowAlertIfFailed: true,
    }),

  removeSharedDeck: (deckId: DeckId) =>
    fetchInternalAuthorized({
      path: `decks/${deckId}/remove_shared_deck`,
      requestInit: DELETE,
      schema: RemoveSharedDeckAPIResponseSchema,
      shouldShowAlertIfFailed: true,
    }),

  getCollaborators: (deck_id: DeckId) =>
    fetchInternalAuthorized({
      path: createPath('deck_collaborators', { deck_id, offset: 0, limit: 100 }),
      requestInit: GET,
      schema: DeckCollaboratorsAPIResponseSchema,
    }),

  updateCollaboratorRole: (collaboratorId: DeckCollaborator['id'], role: DeckCollaborator['role']) =>
    fetchInternalAuthorized({
      path: `deck_collaborators/${collaboratorId}`,
      requestInit: withBody('PUT', { role }),
      schema: DeckCollaboratorSchema,
      shouldShowAlertIfFailed: true,
    }),

  removeCollaborator: (collaboratorId: DeckCollaborator['id']) =>
    fetchInternalAuthorized({
      path: `deck_collaborators/${collaboratorId}`,
      requestInit: DELETE,
      shouldShowAlertIfFailed: true,
    }),

  publishDeck: (deckId: DeckId, name: string, description: string) =>
    fetchInternalAuthorized({
      path: `decks/${deckId}/publish`,
      requestInit: withBody('POST', { name, description }),
      shouldShowAlertIfFailed: true,
    }),

  unpublishDeck: (deckRevisionId: DeckRevisionId) =>
    fetchInternalAuthorized({
      path: `deck_revisions/${deckRevisionId}/unpublish`,
      requestInit: POST,
      shouldShowAlertIfFailed: true,
    }),

  getDeckRevision: (deckRevisionId: DeckRevisionId) =>
    fetchInternalAuthorized({
      path: `deck_revisions/${deckRevisionId}`,
      requestInit: GET,
      schema: DeckRevisionSchema,
      shouldShowAlertIfFailed: true,
    }),

  archiveDeck: (deckId: DeckId) =>
    fetchInternalAuthorized({ path: `decks/${deckId}/archive`, requestInit: POST }),

  restoreArchivedDeck: (deckId: DeckId) =>
    fetchInternalAuthorized({ path: `decks/${deckId}/restore`, requestInit: POST }),

  getArchivedDecks: () =>
    fetchInternalAuthorized({
      path: 'decks/archived',
      requestInit: GET,
      schema: ArchivedDecksAPIResponseSchema,
    }),

  getPollingDecks: () =>
    fetchInternalAuthorized({
      path: 'decks/polling',
      requestInit: GET,
      schema: DecksPollingAPIResponseSchema,
    }),

  getAlgorithmSettings: (deckId: DeckId) =>
    fetchInternalAuthorized({
      path: `algorithm_settings/${deckId}`,
      requestInit: GET,
      schema: AlgorithmSettingsSchema,
    }),

  updateAlgorithmSettings: (deckId: DeckId, settings: AlgorithmSettings) =>
    fetchInternalAuthorized({
      path: `algorithm_settings/${deckId}`,
      requestInit: withBody('PUT', {
        algorithm_preset: settings.algorithmPreset,
        steps_in_minutes: settings.stepsInMinutes,
        easy_bonus_percent: settings.easyBonusPercent,
        interval_modifier_percent: settings.intervalModifierPercent,
        max_interval_minutes: settings.maxIntervalMinutes,
      }),
      schema: AlgorithmSettingsSchema,
    }),

  exportDeckAsOFC: (deck_id: DeckId, email: string, include_progress: boolean) =>
    fetchInternalAuthorized({
      path: 'deck_exports',
      requestInit: withBody('POST', { email, deck_id, include_progress }),
      schema: ExportDeckAsOFCAPIResponseSchema,
      shouldShowAlertIfFailed: true,
    }),

  exportDeckAsCsv: (deckId: DeckId) =>
    fetchInternalAuthorized({
      path: `deck_exports/csv/${deckId}`,
      requestInit: GET,
      schema: ExportDeckAsCsvAPIResponseSchema,
      shouldShowAlertIfFailed: true,
    }),

  getExportDeckStatus: (id: number) =>
    fetchInternalAuthorized({
      path: `deck_exports/${id}`,
      requestInit: GET,
      schema: ExportDeckStatusAPIResponseSchema,
    }),

  getImagesByQuery: (query: string) =>
    fetchInternalAuthorized({
      path: createPath('images/suggestions', { q: query }),
      requestInit: GET,
      schema: GetImagesByQueryAPIResponseSchema,
      shouldShowAlertIfFailed: true,
    }),

  markDownloadedImage: (imageId: string) =>
    fetchInternalAuthorized({ path: createPath('images/mark_download', { id: imageId }), requestInit: POST }),

  getLightHierarchy: () =>
    fetchInternalAuthorized({
      path: 'decks/light_collection',
      requestInit: GET,
      schema: LightHierarchySchema,
    }),
}
