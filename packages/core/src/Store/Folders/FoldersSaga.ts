import { callAPIWithQueue } from '@core/API/callAPI'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import { moveArrayItem } from '@core/Utils/moveArrayItem'
import { isAnyOf } from '@reduxjs/toolkit'
import { put, select, takeEvery, takeLatest } from 'typed-redux-saga'
import {
  deleteFolderFromDecksStateAction,
  loadDecksAction,
  loadLightHierarchyAction,
  moveDeckInLightHierarchyAction,
  reorderLightHierarchyAction,
} from '../Decks/DecksActions'
import { DECKS_QUEUE } from '../Decks/DecksQueue'
import { followRefusal, removeDecksFromStore } from '../Decks/Workers/reloadWorkers'
import { withLoading } from '../Loading/withLoading'
import { callAPIUntilCurrent } from '../Utils/callAPIUntilCurrent'
import {
  assignDecksToFolderAction,
  createOrUpdateFolderAction,
  createOrUpdateFolderFailedAction,
  createOrUpdateFolderSucceededAction,
  deleteFolderAction,
  deleteFolderSucceededAction,
  loadFolderAction,
  loadFolderFailedAction,
  loadFolderSucceededAction,
  loadFoldersAction,
  loadFoldersFailedAction,
  loadFoldersSucceededAction,
  reorderFoldersAction,
  reorderFoldersListAction,
} from './FoldersActions'
import { FoldersAPI } from './FoldersAPI'
import { selectFolders } from './FoldersSelectors'

function* createOrUpdateFolderWorker({ payload }: ReturnType<typeof createOrUpdateFolderAction>) {
  const { name, color, emojiUtf16, folderId, onComplete } = payload
  const { response, error } = yield* callAPIWithQueue(
    FoldersAPI.createOrUpdateFolder,
    DECKS_QUEUE,
    name,
    color,
    emojiUtf16,
    folderId,
  )
  if (!response) {
    yield* put(createOrUpdateFolderFailedAction())
    onComplete({ error })
    yield* followRefusal(error)
    return
  }
  yield* put(createOrUpdateFolderSucceededAction({ folder: response.data }))
  yield* put(loadLightHierarchyAction())
  onComplete({ data: response.data })
}

const checkIsListChange = isAnyOf(
  createOrUpdateFolderSucceededAction,
  deleteFolderSucceededAction,
  reorderLightHierarchyAction,
)

function* loadFoldersWorker() {
  const { response, error } = yield* callAPIUntilCurrent(FoldersAPI.getFolders, checkIsListChange)
  yield* put(
    response ? loadFoldersSucceededAction({ folders: response.data }) : loadFoldersFailedAction({ error }),
  )
}

function* loadFolderWorker({ payload: { folderId, onComplete } }: ReturnType<typeof loadFolderAction>) {
  const { response, error } = yield* callAPIUntilCurrent(
    () => FoldersAPI.getFolder(folderId),
    checkIsListChange,
  )
  yield* put(response ? loadFolderSucceededAction({ folder: response.data }) : loadFolderFailedAction())
  onComplete?.(response ? { data: response.data } : { error })
}

function* deleteFolderWorker({ payload }: ReturnType<typeof deleteFolderAction>) {
  const { folderId, isWithDecks, onComplete } = payload
  yield* withLoading(function* () {
    const { error } = yield* callAPIWithQueue(FoldersAPI.deleteFolder, DECKS_QUEUE, folderId, isWithDecks)
    if (!error) {
      yield* removeDecksFromStore(deleteFolderFromDecksStateAction(folderId))
      yield* put(deleteFolderSucceededAction(folderId))
    }
    onComplete?.(error)
    yield* followRefusal(error)
  })
}

function* assignDecksToFolderWorker({ payload }: ReturnType<typeof assignDecksToFolderAction>) {
  const { folderId, deckIds, onComplete } = payload
  const { error } = yield* callAPIWithQueue(FoldersAPI.assignDecksToFolder, DECKS_QUEUE, folderId, deckIds)
  if (!error) {
    yield* put(loadFolderAction({ folderId }))
    yield* put(loadDecksAction())
    for (const deckId of deckIds) yield* put(moveDeckInLightHierarchyAction({ deckId, folderId }))
    // Reloaded, since the service moves only the topmost of several nested decks.
    yield* put(loadLightHierarchyAction())
  }
  onComplete(error)
  yield* followRefusal(error)
}

/** Shows the new order at once, and restores the saved one if the service refuses it. */
function* reorderFoldersWorker({ payload }: ReturnType<typeof reorderFoldersAction>) {
  const { fromIndex, toIndex, onComplete } = payload
  const oldOrder = yield* select(selectFolders)
  const folders = moveArrayItem(oldOrder, fromIndex, toIndex)
  const orderedFolderIds = folders.map(({ id }) => id)
  yield* put(reorderFoldersListAction({ folders }))
  const { error } = yield* callAPIWithQueue(FoldersAPI.reorderFolders, DECKS_QUEUE, orderedFolderIds)
  if (error) {
    yield* put(reorderFoldersListAction({ folders: oldOrder }))
    Alert.showError(error)
    // Loaded from the service, since the previous order may not have been saved either.
    yield* put(loadFoldersAction())
  } else {
    yield* put(reorderLightHierarchyAction({ orderedFolderIds }))
  }
  onComplete?.(error)
}

export function* FoldersSaga() {
  yield* takeLatest(loadFoldersAction, loadFoldersWorker)
  yield* takeLatest(reorderFoldersAction, reorderFoldersWorker)
  yield* takeEvery(loadFolderAction, loadFolderWorker)
  yield* takeEvery(createOrUpdateFolderAction, createOrUpdateFolderWorker)
  yield* takeEvery(deleteFolderAction, deleteFolderWorker)
  yield* takeEvery(assignDecksToFolderAction, assignDecksToFolderWorker)
}
