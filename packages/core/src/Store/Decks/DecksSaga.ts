import { takeEvery, takeLatest } from 'typed-redux-saga'
import { forkWithCatch } from '../Utils/forkWithCatch'
import { takeLatestByKey } from '../Utils/takeLatestByKey'
import { deckLoadedAction, decksLoadedAction } from './DeckEvents'
import {
  activateDeckAction,
  archiveDeckAction,
  createDeckAction,
  deleteDeckAction,
  duplicateDeckAction,
  getArchivedDecksAction,
  loadDeckAction,
  loadDecksAction,
  loadLightHierarchyAction,
  moveDeckAction,
  reorderDecksAction,
  resetDeckProgressAction,
  restoreArchivedDeckAction,
  updateAlgorithmPresetAction,
  updateCPDAction,
  updateDeckAction,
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
import { loadDecksWorker, loadDeckWorker, loadLightHierarchyWorker } from './Workers/loadWorkers'
import { moveDeckWorker, reorderDecksWorker } from './Workers/moveWorkers'
import { deckPollingWatcher, followFoundJobs } from './Workers/pollingWorkers'

/** Reloading a list cancels its earlier load. Single decks have no key, since each request has its own caller. */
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

  yield* takeEvery([decksLoadedAction, deckLoadedAction], followFoundJobs)
  yield* forkWithCatch(deckPollingWatcher)
}
