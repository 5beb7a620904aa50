import type { DeckCollaborator, DeckId } from '@core/Models/Deck'
import { createAction } from '@reduxjs/toolkit'

/** Tell other coroutines how a request ended. No state changes on them. */

export const createDeckFailedAction = createAction('decks/createDeckFailed')
export const loadDeckFailedAction = createAction<Error>('decks/loadDeckFailed')
export const updateDeckFailedAction = createAction('decks/updateDeckFailed')
export const duplicateDeckSucceededAction = createAction('decks/duplicateDeckSucceeded')
export const duplicateDeckFailedAction = createAction('decks/duplicateDeckFailed')
export const updateCPDFailedAction = createAction('decks/updateCPDFailed')
export const updateAlgorithmPresetFailedAction = createAction('decks/updateAlgorithmPresetFailed')
export const deleteDeckFailedAction = createAction('decks/deleteDeckFailed')
export const moveDeckFailedAction = createAction('decks/moveDeckFailed')
export const activateDeckFailedAction = createAction('decks/activateDeckFailed')
export const archiveDeckFailedAction = createAction('decks/archiveDeckFailed')
export const restoreArchivedDeckFailedAction = createAction('decks/restoreArchivedDeckFailed')
export const getArchivedDecksFailedAction = createAction('decks/getArchivedDecksFailed')
export const loadLightHierarchyFailedAction = createAction('decks/loadLightHierarchyFailed')

export const reportDeckSucceededAction = createAction('decks/reportDeckSucceeded')
export const reportDeckFailedAction = createAction('decks/reportDeckFailed')
export const publishDeckSucceededAction = createAction('decks/publishDeckSucceeded')
export const publishDeckFailedAction = createAction('decks/publishDeckFailed')
export const unpublishDeckSucceededAction = createAction('decks/unpublishDeckSucceeded')
export const unpublishDeckFailedAction = createAction('decks/unpublishDeckFailed')
export const loadDeckRevisionFailedAction = createAction('decks/loadDeckRevisionFailed')

export const loadSharedDeckSucceededAction = createAction('decks/loadSharedDeckSucceeded')
export const loadSharedDeckFailedAction = createAction('decks/loadSharedDeckFailed')
export const loadSharedDeckExampleNotesSucceededAction = createAction(
  'decks/loadSharedDeckExampleNotesSucceeded',
)
export const loadSharedDeckExampleNotesFailedAction = createAction('decks/loadSharedDeckExampleNotesFailed')
export const loadSharedDeckExampleCardsSucceededAction = createAction(
  'decks/loadSharedDeckExampleCardsSucceeded',
)
export const loadSharedDeckExampleCardsFailedAction = createAction('decks/loadSharedDeckExampleCardsFailed')
export const addSharedDeckSucceededAction = createAction('decks/addSharedDeckSucceeded')
export const addSharedDeckFailedAction = createAction('decks/addSharedDeckFailed')
export const removeSharedDeckFailedAction = createAction('decks/removeSharedDeckFailed')

type Collaborator = { deckId: DeckId; collaboratorId: DeckCollaborator['id'] }
export const getCollaboratorsFailedAction = createAction<{ deckId: DeckId }>('decks/getCollaboratorsFailed')
export const updateCollaboratorRoleFailedAction = createAction<Collaborator>(
  'decks/updateCollaboratorRoleFailed',
)
export const removeCollaboratorFailedAction = createAction<Collaborator>('decks/removeCollaboratorFailed')

export const getAlgorithmSettingsSucceededAction = createAction('decks/getAlgorithmSettingsSucceeded')
export const getAlgorithmSettingsFailedAction = createAction('decks/getAlgorithmSettingsFailed')
export const updateAlgorithmSettingsFailedAction = createAction('decks/updateAlgorithmSettingsFailed')
export const exportDeckAsOFCSucceededAction = createAction('decks/exportDeckAsOFCSucceeded')
export const exportDeckAsOFCFailedAction = createAction('decks/exportDeckAsOFCFailed')
export const getExportDeckStatusSucceededAction = createAction('decks/getExportDeckStatusSucceeded')
export const getExportDeckStatusFailedAction = createAction('decks/getExportDeckStatusFailed')
export const exportDeckAsCsvSucceededAction = createAction('decks/exportDeckAsCsvSucceeded')
export const exportDeckAsCsvFailedAction = createAction('decks/exportDeckAsCsvFailed')
export const getImagesByQuerySucceededAction = createAction('decks/getImagesByQuerySucceeded')
export const getImagesByQueryFailedAction = createAction('decks/getImagesByQueryFailed')
