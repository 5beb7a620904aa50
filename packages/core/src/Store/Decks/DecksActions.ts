import type {
  Deck,
  DeckCollaborator,
  DeckId,
  DecksData,
  DecksHierarchy,
  FolderId,
  SpacedRepetitionDeck,
} from '@core/Models/Deck'
import type { AlgorithmPreset, DeckSource, DeckState } from '@core/Models/DeckEnums'
import type { LightHierarchy } from '@core/Models/Hierarchy'
import type { DeckRevision, DeckRevisionId } from '@core/Models/PublicDeck'
import type { AnySharedDeckExampleCard, AnySharedDeckExampleNote, SharedDeck } from '@core/Models/SharedDeck'
import type { OnError, OnResult, Result } from '@core/Store/Utils/Completion'
import { createAction } from '@reduxjs/toolkit'
import type { AlgorithmSettings, ArchivedDeck, CsvExport, SearchedImage } from './decksSchemas'
import type { CPDType } from './getCPDConfiguration'
import type { PendingAiStreamToast, PollingDeckState } from './PollingDeckState'
import type { UploadDeckFailReason, UploadingDeck } from './UploadingDeck'

// Requests: each starts a worker and changes nothing by itself.

/** Loads the deck list, or just the named decks. */
export const loadDecksAction = createAction<
  { ids?: DeckId[]; folderId?: FolderId; onComplete?: OnError } | undefined
>('decks/loadDecks')
/** The callback gets nothing when the device is offline. */
export const loadDeckAction = createAction<{
  deckId: DeckId
  onComplete?: (result?: Result<Deck>) => void
}>('decks/loadDeck')
export const loadLightHierarchyAction = createAction<{ onComplete?: OnResult<LightHierarchy> } | undefined>(
  'decks/loadLightHierarchy',
)
export const createDeckAction = createAction<{
  name: string
  parentId?: DeckId
  folderId?: FolderId
  source?: DeckSource
  state?: DeckState
  onComplete: OnResult<Deck>
}>('decks/createDeck')
/** `params` are the changed fields by their names on the wire. A silent change does not block the screen. */
export const updateDeckAction = createAction<{
  deckId: DeckId
  params: Record<string, unknown>
  isSilent?: boolean
  onComplete: OnError
}>('decks/updateDeck')
export const deleteDeckAction = createAction<{ deckId: DeckId; isSilent?: boolean; onComplete: OnError }>(
  'decks/deleteDeck',
)
export const duplicateDeckAction = createAction<{
  deckId: DeckId
  shouldKeepProgress: boolean
  options?: { destinationId?: DeckId; folderId?: FolderId }
  onComplete: OnError
}>('decks/duplicateDeck')
export const updateCPDAction = createAction<{
  deck: SpacedRepetitionDeck
  cpd: number | null
  type: CPDType
  onComplete: OnError
}>('decks/updateCPD')
export const updateAlgorithmPresetAction = createAction<{
  deckId: DeckId
  algorithmPreset: AlgorithmPreset
  onComplete: OnError
}>('decks/updateAlgorithmPreset')
export const resetDeckProgressAction = createAction<{ deckId: DeckId; onComplete: OnError }>(
  'decks/resetDeckProgress',
)
/** To the top level without a parent and a folder. */
export const moveDeckAction = createAction<{
  deckId: DeckId
  newParentId?: DeckId
  folderId?: FolderId
  onComplete: OnError
}>('decks/moveDeck')
/** Positions among the root decks outside folders. */
export const reorderDecksAction = createAction<{ fromIndex: number; toIndex: number }>('decks/reorderDecks')
/** Makes a draft a deck like the others. */
export const activateDeckAction = createAction<{ deckId: DeckId; onComplete: OnError }>('decks/activateDeck')
export const archiveDeckAction = createAction<{ deckId: DeckId; onComplete: OnError }>('decks/archiveDeck')
export const restoreArchivedDeckAction = createAction<{ deckId: DeckId; onComplete: OnError }>(
  'decks/restoreArchivedDeck',
)
export const getArchivedDecksAction = createAction<{ onComplete: OnError }>('decks/getArchivedDecks')

export const uploadDeckAction =
  createAction<Pick<UploadingDeck, 'file' | 'folderId' | 'location'>>('decks/uploadDeck')
export const retryDeckUploadAction =
  createAction<Pick<UploadingDeck, 'jobId' | 'file' | 'folderId' | 'location'>>('decks/retryUploadDeck')
export const uploadDeckCancelAction = createAction<UploadingDeck['jobId']>('decks/uploadDeckCancel')

export const loadSharedDeckAction = createAction<{ token: string; onComplete: OnResult<SharedDeck> }>(
  'decks/loadSharedDeck',
)
type Page<Item> = { token: string; offset: number; limit: number; onComplete: OnResult<Item[]> }
export const loadSharedDeckExampleNotesAction = createAction<Page<AnySharedDeckExampleNote>>(
  'decks/loadSharedDeckExampleNotes',
)
export const loadSharedDeckExampleCardsAction = createAction<Page<AnySharedDeckExampleCard>>(
  'decks/loadSharedDeckExampleCards',
)
/** Joins the deck behind a sharing link; the callback gets the deck's id. */
export const addSharedDeckAction = createAction<{ token: string; onComplete: OnResult<DeckId | undefined> }>(
  'decks/addSharedDeck',
)
export const removeSharedDeckAction = createAction<{ deckId: DeckId; onComplete: OnError }>(
  'decks/removeSharedDeck',
)
export const getCollaboratorsAction = createAction<{ deckId: DeckId; onComplete: OnError }>(
  'decks/getCollaborators',
)
export const updateCollaboratorRoleAction = createAction<{
  deckId: DeckId
  collaboratorId: DeckCollaborator['id']
  role: DeckCollaborator['role']
  onComplete: OnError
}>('decks/updateCollaboratorRole')
export const removeCollaboratorAction = createAction<{
  deckId: DeckId
  collaboratorId: DeckCollaborator['id']
  onComplete: OnError
}>('decks/removeCollaborator')

export const publishDeckAction = createAction<{
  deckId: DeckId
  name: string
  description: string
  onComplete: OnError
}>('decks/publishDeck')
export const unpublishDeckAction = createAction<{
  deckId: DeckId
  deckRevisionId: DeckRevisionId
  onComplete: OnError
}>('decks/unpublishDeck')
export const loadDeckRevisionAction = createAction<{ deckRevisionId: DeckRevisionId }>(
  'decks/loadDeckRevision',
)
export const reportDeckAction = createAction<{ deckId: DeckId; reportMessage: string; onComplete: OnError }>(
  'decks/reportDeck',
)

export const getAlgorithmSettingsAction = createAction<{
  deckId: DeckId
  onComplete: OnResult<AlgorithmSettings>
}>('decks/getAlgorithmSettings')
export const updateAlgorithmSettingsAction = createAction<{
  deckId: DeckId
  algorithmSettings: AlgorithmSettings
  onComplete: OnResult<AlgorithmSettings>
}>('decks/updateAlgorithmSettings')
export const exportDeckAsOFCAction = createAction<{
  deckId: DeckId
  email: string
  shouldIncludeProgress: boolean
  onComplete: OnError
}>('decks/exportDeckAsOFC')
export const getExportDeckStatusAction = createAction<{ deckId: DeckId; onComplete: OnError }>(
  'decks/getExportDeckStatus',
)
export const exportDeckAsCsvAction = createAction<{ deckId: DeckId; onComplete: OnResult<CsvExport> }>(
  'decks/exportDeckAsCsv',
)
export const getImagesByQueryAction = createAction<{ query: string; onComplete: OnResult<SearchedImage[]> }>(
  'decks/getImagesByQuery',
)

// Changes of the state

export const loadDecksSucceededAction = createAction<
  { ids?: DeckId[]; decksData: DecksData; folderId?: FolderId } | undefined
>('decks/loadDecksSucceeded')
export const loadDecksFailedAction = createAction<{ ids?: DeckId[]; error: Error }>('decks/loadDecksFailed')
export const loadDeckSucceededAction = createAction<DecksData>('decks/loadDeckSucceeded')
export const updateDeckSucceededAction = createAction<DecksData>('decks/updateDeckSucceeded')
export const updateCPDSucceededAction = createAction<DecksData>('decks/updateCPDSucceeded')
export const updateAlgorithmPresetSucceededAction = createAction<DecksData>(
  'decks/updateAlgorithmPresetSucceeded',
)
export const createDeckSucceededAction = createAction<{ decksData: DecksData; parentId?: DeckId }>(
  'decks/createDeckSucceeded',
)
export const addDecksAction = createAction<DecksData>('decks/addDecks')
export const activateDeckSucceededAction = createAction<DecksData>('decks/activateDeckSucceeded')
export const deleteDeckSucceededAction = createAction<DeckId>('decks/deleteDeckSucceeded')
export const removeSharedDeckSucceededAction = createAction<DeckId>('decks/removeSharedDeckSucceeded')
export const archiveDeckSucceededAction = createAction<DeckId>('decks/archiveDeckSucceeded')
export const restoreArchivedDeckSucceededAction = createAction<DeckId>('decks/restoreArchivedDeckSucceeded')
export const getArchivedDecksSucceededAction = createAction<ArchivedDeck[]>('decks/getArchivedDecksSucceeded')

/** `hierarchy` is the whole tree outside folders. */
export const moveDeckSucceededAction = createAction<{ hierarchy: DecksHierarchy; deckId: DeckId }>(
  'decks/moveDeckSucceeded',
)
export const reorderDecksHierarchyAction = createAction<{ hierarchy: DecksHierarchy }>(
  'decks/reorderDecksHierarchy',
)
/** Deck ids and folder ids of the rows that show what is in them. */
export const setExpandedDeckIdsAction = createAction<(ids: DeckId[]) => DeckId[]>('decks/setExpandedDeckIds')
export const loadLightHierarchySucceededAction = createAction<LightHierarchy>(
  'decks/loadLightHierarchySucceeded',
)
export const moveDeckInLightHierarchyAction = createAction<{
  deckId: DeckId
  parentDeckId?: DeckId
  folderId?: FolderId
}>('decks/moveDeckInLightHierarchy')
export const reorderLightHierarchyAction = createAction<{
  orderedDeckIds?: DeckId[]
  orderedFolderIds?: FolderId[]
}>('decks/reorderLightHierarchy')
export const deleteFolderFromDecksStateAction = createAction<FolderId>('decks/deleteFolderFromDecksState')

export const uploadDeckStartedAction =
  createAction<Omit<UploadingDeck, 'progress' | 'failure'>>('decks/uploadDeckStarted')
export const uploadDeckProgressChangedAction = createAction<Pick<UploadingDeck, 'progress' | 'jobId'>>(
  'decks/uploadDeckProgressChanged',
)
export const uploadDeckFailedAction = createAction<{
  reason: UploadDeckFailReason
  customMessage?: string
  jobId: UploadingDeck['jobId']
}>('decks/uploadDeckFailed')
export const uploadDeckFinishedAction = createAction<{
  decksData: DecksData
  jobId: UploadingDeck['jobId']
}>('decks/uploadDeckFinished')
export const uploadDeckCancelSucceededAction = createAction<UploadingDeck['jobId']>(
  'decks/uploadDeckCancelSucceeded',
)

/** Whoever starts a job on a deck adds it; polling follows it to its end. */
export const addOrUpdatePollingDeckStateAction = createAction<PollingDeckState>(
  'decks/addOrUpdatePollingDeckState',
)
export const removePollingDeckStateAction = createAction<DeckId>('decks/removePollingDeckState')
export const startDecksPollingAction = createAction('decks/startDecksPolling')
export const stopDecksPollingAction = createAction('decks/stopDecksPolling')
export const setPendingAiStreamToastAction = createAction<PendingAiStreamToast>(
  'decks/setPendingAiStreamToast',
)
export const clearPendingAiStreamToastAction = createAction('decks/clearPendingAiStreamToast')

export const getCollaboratorsSucceededAction = createAction<{
  deckId: DeckId
  collaborators: DeckCollaborator[]
}>('decks/getCollaboratorsSucceeded')
export const updateCollaboratorRoleSucceededAction = createAction<{
  deckId: DeckId
  collaborator: DeckCollaborator
}>('decks/updateCollaboratorRoleSucceeded')
export const removeCollaboratorSucceededAction = createAction<{
  deckId: DeckId
  collaboratorId: DeckCollaborator['id']
}>('decks/removeCollaboratorSucceeded')
export const loadDeckRevisionSucceededAction = createAction<{ deckRevision: DeckRevision }>(
  'decks/loadDeckRevisionSucceeded',
)
export const updateAlgorithmSettingsSucceededAction = createAction<{
  deckId: DeckId
  algorithmSettings: AlgorithmSettings
}>('decks/updateAlgorithmSettingsSucceeded')

/** The cards left for today in a deck that is studied offline. */
export type OfflineDeckCounters = Partial<
  Record<'newCardsCount' | 'learningCardsCount' | 'graduatedCardsCount', number | null>
>
export type OfflineDeckProgress = {
  deckId: DeckId
  /** The deck of the answered card: the studied one or one nested in it. */
  cardDeckId?: DeckId
  params: OfflineDeckCounters
  nextCardAppearsAt?: number | null
  shouldUpdateMainProgress?: boolean
  isUndo?: boolean
}
export const updateOfflineDeckProgressAction = createAction<OfflineDeckProgress>(
  'decks/updateOfflineDeckProgress',
)
export const updateOfflineDeckNextAppearsAtAction = createAction<{
  deckId: DeckId
  nextCardAppearsAt: number | null
}>('decks/updateOfflineDeckNextAppearsAt')
export const incrementDeckFinishedCountAction = createAction<{ deckId: DeckId }>(
  'decks/incrementDeckFinishedCount',
)
