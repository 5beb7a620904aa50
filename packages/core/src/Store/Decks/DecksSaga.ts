import { takeEvery, takeLatest } from 'typed-redux-saga'
import { forkWithCatch } from '../Utils/forkWithCatch'
import { takeLatestByKey } from '../Utils/takeLatestByKey'
import {
  activateDeckAction,
  addSharedDeckAction,
  archiveDeckAction,
  createDeckAction,
  deleteDeckAction,
  duplicateDeckAction,
  exportDeckAsCsvAction,
  exportDeckAsOFCAction,
  getAlgorithmSettingsAction,
  getArchivedDecksAction,
  getCollaboratorsAction,
  getExportDeckStatusAction,
  getImagesByQueryAction,
  loadDeckAction,
  loadDeckRevisionAction,
  loadDecksAction,
  loadLightHierarchyAction,
  loadSharedDeckAction,
  loadSharedDeckExampleCardsAction,
  loadSharedDeckExampleNotesAction,
  moveDeckAction,
  publishDeckAction,
  removeCollaboratorAction,
  removeSharedDeckAction,
  reorderDecksAction,
  reportDeckAction,
  resetDeckProgressAction,
  restoreArchivedDeckAction,
  retryDeckUploadAction,
  unpublishDeckAction,
  updateAlgorithmPresetAction,
  updateAlgorithmSettingsAction,
  updateCollaboratorRoleAction,
  updateCPDAction,
  updateDeckAction,
  uploadDeckAction,
  uploadDeckCancelAction,
} from './DecksActions'
import {
  archiveDeckWorker,
  getArchivedDecksWorker,
  restoreArchivedDeckWorker,
} from './Workers/archiveWorkers'
import {
  activateDeckWorker,
  createDeckWorker,
  deleteDeckWorker,
  duplicateDeckWorker,
  resetDeckProgressWorker,
  updateAlgorithmPresetWorker,
  updateCPDWorker,
  updateDeckWorker,
} from './Workers/deckWorkers'
import {
  exportDeckAsCsvWorker,
  exportDeckAsOFCActionWorker,
  getExportDeckStatusWorker,
} from './Workers/exportWorkers'
import { loadDecksWorker, loadDeckWorker, loadLightHierarchyWorker } from './Workers/loadWorkers'
import { moveDeckWorker, reorderDecksWorker } from './Workers/moveWorkers'
import { deckPollingWatcher } from './Workers/pollingWorkers'
import {
  loadDeckRevisionWorker,
  publishDeckWorker,
  reportDeckWorker,
  unpublishDeckWorker,
} from './Workers/publishingWorkers'
import {
  getAlgorithmSettingsWorker,
  getImagesByQueryWorker,
  updateAlgorithmSettingsWorker,
} from './Workers/settingsWorkers'
import {
  addSharedDeckWorker,
  getCollaboratorsWorker,
  loadSharedDeckExampleCardsWorker,
  loadSharedDeckExampleNotesWorker,
  loadSharedDeckWorker,
  removeCollaboratorWorker,
  removeSharedDeckWorker,
  updateCollaboratorRoleWorker,
} from './Workers/sharingWorkers'
import {
  cancelUploadDeckWorker,
  retryUploadDeckWorker,
  uploadDeckWorker,
  watchUploadDeckChannel,
} from './Workers/uploadWorkers'

/** A list that is loaded again answers the older question too. Single decks are each asked for by somebody. */
const getLoadedList = ({ payload }: ReturnType<typeof loadDecksAction>) =>
  payload?.ids ? undefined : String(payload?.folderId ?? 'outside folders')

export function* DecksSaga() {
  yield* takeLatestByKey(loadDecksAction, getLoadedList, loadDecksWorker)
  yield* takeEvery(loadDeckAction, loadDeckWorker)
  yield* takeEvery(loadLightHierarchyAction, loadLightHierarchyWorker)

  yield* takeEvery(createDeckAction, createDeckWorker)
  yield* takeEvery(activateDeckAction, activateDeckWorker)
  yield* takeEvery(duplicateDeckAction, duplicateDeckWorker)
  yield* takeEvery(deleteDeckAction, deleteDeckWorker)
  yield* takeEvery(updateDeckAction, updateDeckWorker)
  yield* takeEvery(updateCPDAction, updateCPDWorker)
  yield* takeEvery(updateAlgorithmPresetAction, updateAlgorithmPresetWorker)
  yield* takeEvery(resetDeckProgressAction, resetDeckProgressWorker)
  yield* takeEvery(moveDeckAction, moveDeckWorker)
  yield* takeLatest(reorderDecksAction, reorderDecksWorker)
  yield* takeEvery(archiveDeckAction, archiveDeckWorker)
  yield* takeEvery(restoreArchivedDeckAction, restoreArchivedDeckWorker)
  yield* takeEvery(getArchivedDecksAction, getArchivedDecksWorker)

  yield* takeEvery(uploadDeckAction, uploadDeckWorker)
  yield* takeEvery(uploadDeckCancelAction, cancelUploadDeckWorker)
  yield* takeEvery(retryDeckUploadAction, retryUploadDeckWorker)

  yield* takeEvery(loadSharedDeckAction, loadSharedDeckWorker)
  yield* takeEvery(loadSharedDeckExampleNotesAction, loadSharedDeckExampleNotesWorker)
  yield* takeEvery(loadSharedDeckExampleCardsAction, loadSharedDeckExampleCardsWorker)
  yield* takeEvery(addSharedDeckAction, addSharedDeckWorker)
  yield* takeEvery(removeSharedDeckAction, removeSharedDeckWorker)
  yield* takeEvery(getCollaboratorsAction, getCollaboratorsWorker)
  yield* takeEvery(updateCollaboratorRoleAction, updateCollaboratorRoleWorker)
  yield* takeEvery(removeCollaboratorAction, removeCollaboratorWorker)

  yield* takeEvery(publishDeckAction, publishDeckWorker)
  yield* takeEvery(unpublishDeckAction, unpublishDeckWorker)
  yield* takeEvery(loadDeckRevisionAction, loadDeckRevisionWorker)
  yield* takeEvery(reportDeckAction, reportDeckWorker)

  yield* takeEvery(getAlgorithmSettingsAction, getAlgorithmSettingsWorker)
  yield* takeEvery(updateAlgorithmSettingsAction, updateAlgorithmSettingsWorker)
  yield* takeEvery(getImagesByQueryAction, getImagesByQueryWorker)
  yield* takeEvery(exportDeckAsOFCAction, exportDeckAsOFCActionWorker)
  yield* takeEvery(getExportDeckStatusAction, getExportDeckStatusWorker)
  yield* takeEvery(exportDeckAsCsvAction, exportDeckAsCsvWorker)

  yield* forkWithCatch(watchUploadDeckChannel)
  yield* forkWithCatch(deckPollingWatcher)
}
