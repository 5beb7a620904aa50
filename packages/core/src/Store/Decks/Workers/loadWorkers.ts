import { callAPIWithQueue } from '@core/API/callAPI'
import { GenericError } from '@core/DesignSystem/Alert/GenericError'
import type { DecksData } from '@core/Models/Deck'
import { IS_WEB } from '@core/Platform/Flags'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { InternetStateManager } from '@core/Services/Connectivity/InternetStateManager'
import { createOrUpdateFolderSucceededAction } from '@core/Store/Folders/FoldersActions'
import { callAPIUntilCurrent } from '@core/Store/Utils/callAPIUntilCurrent'
import { isAnyOf } from '@reduxjs/toolkit'
import { put, select } from 'typed-redux-saga'
import { flattenTrees } from '../Arrangement/lightHierarchy'
import {
  activateDeckSucceededAction,
  addDecksAction,
  archiveDeckSucceededAction,
  createDeckSucceededAction,
  deleteDeckSucceededAction,
  deleteFolderFromDecksStateAction,
  type loadDeckAction,
  loadDeckSucceededAction,
  type loadDecksAction,
  loadDecksFailedAction,
  loadDecksSucceededAction,
  type loadLightHierarchyAction,
  loadLightHierarchySucceededAction,
  moveDeckInLightHierarchyAction,
  removeSharedDeckSucceededAction,
  reorderDecksHierarchyAction,
  reorderLightHierarchyAction,
} from '../DecksActions'
import { DecksAPI } from '../DecksAPI'
import { loadDeckFailedAction, loadLightHierarchyFailedAction } from '../DecksOutcomeActions'
import { DECKS_QUEUE } from '../DecksQueue'
import { selectAllDecks, selectDeck, selectDecks } from '../DecksSelectors'
import { getOfflineDecks } from '../OfflineDecks'
import { followRefusal } from './reloadWorkers'
import { toResult } from './toResult'

const checkIsOnline = () => IS_WEB || InternetStateManager.getInstance().isConnected()

/** The trees of an answer can name decks that another device has added. */
function* loadUnknownDecks({ hierarchy }: DecksData) {
  const known = new Set((yield* select(selectAllDecks)).map(({ id }) => id))
  const ids = flattenTrees(hierarchy)
    .map(({ id }) => id)
    .filter(id => !known.has(id))
  if (!ids.length) return
  const { response } = yield* callAPIWithQueue(DecksAPI.getDecks, DECKS_QUEUE, ids)
  if (response) yield* put(loadDecksSucceededAction({ ids, decksData: response.data }))
}

function* loadDecksOnline({ payload = {} }: ReturnType<typeof loadDecksAction>) {
  const { ids, folderId, onComplete } = payload
  const before = yield* select(selectDecks)
  const { response, error } = yield* callAPIWithQueue(DecksAPI.getDecks, DECKS_QUEUE, ids, folderId)
  if (response) {
    const { data } = response
    yield* put(loadDecksSucceededAction({ ids, decksData: data, folderId }))
    if (!ids && folderId === undefined) {
      const analytics = AppAnalytics.getInstance()
      analytics.setUserProperty('num_of_enabled_deck', data.decks.length)
      if (data.numOfAddedDeck !== undefined) {
        analytics.setUserProperty('num_of_added_deck', data.numOfAddedDeck)
      }
    }
  } else {
    yield* put(loadDecksFailedAction({ ids, error }))
  }
  onComplete?.(error)

  if (!response) return
  if (ids) yield* loadUnknownDecks(response.data)
  const offline = getOfflineDecks()
  if (offline && response.data.decks.length) {
    yield* offline.syncDecksAfterLoadingIfNeeded(before, response.data.decks, folderId)
  }
}

/** Without a connection the decks that are there stay, with counters from the cards on the device. */
export function* loadDecksWorker(action: ReturnType<typeof loadDecksAction>) {
  const decks = yield* select(selectDecks)
  if (checkIsOnline() || !decks.length) {
    yield* loadDecksOnline(action)
    return
  }
  const offline = getOfflineDecks()
  for (const deck of decks) {
    if (offline && deck.offlineModeEnabled) yield* offline.updateDeckInfoInOfflineIfNeeded(deck)
  }
  action.payload?.onComplete?.()
  yield* put(loadDecksSucceededAction())
}

export function* loadDeckWorker({ payload: { deckId, onComplete } }: ReturnType<typeof loadDeckAction>) {
  const offline = getOfflineDecks()
  const before = yield* select(selectDeck(deckId))
  if (!checkIsOnline()) {
    if (before && offline) yield* offline.updateDeckInfoInOfflineIfNeeded(before)
    onComplete?.()
    return
  }

  const { response, error } = yield* callAPIWithQueue(DecksAPI.getDeck, DECKS_QUEUE, deckId)
  if (!response) {
    yield* put(loadDeckFailedAction(error))
    onComplete?.({ error })
    yield* followRefusal(error)
    return
  }
  const { data } = response
  yield* put(loadDeckSucceededAction(data))
  const deck = data.decks.find(({ id }) => id === deckId)
  onComplete?.(deck ? { data: deck } : { error: GenericError })
  yield* loadUnknownDecks(data)
  if (offline && data.decks.length) {
    yield* offline.syncDeckIfNeedsAfterLoading(deckId, before, data.decks)
  }
}

const checkIsTreeChange = isAnyOf(
  createDeckSucceededAction,
  addDecksAction,
  activateDeckSucceededAction,
  moveDeckInLightHierarchyAction,
  reorderDecksHierarchyAction,
  reorderLightHierarchyAction,
  deleteDeckSucceededAction,
  removeSharedDeckSucceededAction,
  archiveDeckSucceededAction,
  deleteFolderFromDecksStateAction,
  createOrUpdateFolderSucceededAction,
)

export function* loadLightHierarchyWorker({ payload }: ReturnType<typeof loadLightHierarchyAction>) {
  const result = yield* callAPIUntilCurrent(DecksAPI.getLightHierarchy, checkIsTreeChange)
  yield* put(
    result.response
      ? loadLightHierarchySucceededAction(result.response.data)
      : loadLightHierarchyFailedAction(),
  )
  payload?.onComplete?.(toResult(result, data => data))
}
