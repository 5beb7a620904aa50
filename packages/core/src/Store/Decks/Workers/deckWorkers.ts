import { callAPI, callAPIWithQueue } from '@core/API/callAPI'
import type { APIResult } from '@core/API/types'
import { GenericError } from '@core/DesignSystem/Alert/GenericError'
import type { DeckId, DecksData } from '@core/Models/Deck'
import { AlgorithmType, DeckState } from '@core/Models/DeckEnums'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { loadFolderAction } from '@core/Store/Folders/FoldersActions'
import { withLoading } from '@core/Store/Loading/withLoading'
import { reloadNotesWorker } from '@core/Store/Notes/Workers/reloadNotesWorker'
import type { ActionCreatorWithoutPayload, ActionCreatorWithPayload } from '@reduxjs/toolkit'
import { put, select } from 'typed-redux-saga'
import { deckCardsChangedAction } from '../DeckEvents'
import {
  type activateDeckAction,
  activateDeckSucceededAction,
  addOrUpdatePollingDeckStateAction,
  type createDeckAction,
  createDeckSucceededAction,
  type deleteDeckAction,
  deleteDeckSucceededAction,
  type duplicateDeckAction,
  loadDeckSucceededAction,
  loadLightHierarchyAction,
  type resetDeckProgressAction,
  setExpandedDeckIdsAction,
  type updateAlgorithmPresetAction,
  updateAlgorithmPresetSucceededAction,
  type updateCPDAction,
  updateCPDSucceededAction,
  type updateDeckAction,
  updateDeckSucceededAction,
} from '../DecksActions'
import { DecksAPI } from '../DecksAPI'
import {
  activateDeckFailedAction,
  createDeckFailedAction,
  deleteDeckFailedAction,
  duplicateDeckFailedAction,
  duplicateDeckSucceededAction,
  loadDeckFailedAction,
  updateAlgorithmPresetFailedAction,
  updateCPDFailedAction,
  updateDeckFailedAction,
} from '../DecksOutcomeActions'
import { DECKS_QUEUE } from '../DecksQueue'
import { selectDeck } from '../DecksSelectors'
import { followRefusal, reloadDecks, removeDecksFromStore, selectParentIds } from './reloadWorkers'

export function* createDeckWorker({ payload }: ReturnType<typeof createDeckAction>) {
  const { name, parentId, folderId, source, state, onComplete } = payload
  const { response, error } = yield* callAPIWithQueue(
    DecksAPI.createDeck,
    DECKS_QUEUE,
    name,
    parentId,
    folderId,
    source,
    state,
  )
  const deck = response?.data.decks[0]
  if (!deck) {
    yield* put(createDeckFailedAction())
    onComplete({ error: error ?? GenericError })
    yield* followRefusal(error)
    return
  }
  yield* put(createDeckSucceededAction({ decksData: response.data, parentId }))
  yield* put(loadLightHierarchyAction())
  if (parentId !== undefined) yield* put(setExpandedDeckIdsAction(ids => [...ids, parentId]))
  onComplete({ data: deck })
}

export function* deleteDeckWorker({ payload }: ReturnType<typeof deleteDeckAction>) {
  const { deckId, isSilent, isArchived, onComplete } = payload
  function* remove() {
    // Selected first, since a tree that loads meanwhile no longer contains the deck.
    const deck = yield* select(selectDeck(deckId))
    const parentIds = yield* selectParentIds(deckId)
    const { error } = yield* callAPIWithQueue(DecksAPI.deleteDeck, DECKS_QUEUE, deckId, {
      isSilent,
      isArchived,
    })
    if (error) {
      yield* put(deleteDeckFailedAction())
    } else {
      if (typeof deck?.folderId === 'number') yield* put(loadFolderAction({ folderId: deck.folderId }))
      yield* removeDecksFromStore(deleteDeckSucceededAction(deckId))
      yield* reloadDecks(parentIds)
    }
    onComplete(error)
    yield* followRefusal(error)
  }
  yield* isSilent ? remove() : withLoading(remove)
}

type Update = {
  deckId: DeckId
  result: APIResult<DecksData>
  succeeded: ActionCreatorWithPayload<DecksData>
  failed: ActionCreatorWithoutPayload
  onComplete: (error?: Error) => void
}

/** Completes a change of a deck's settings. */
function* completeUpdate({ result: { response, error }, succeeded, failed, onComplete }: Update) {
  yield* put(response ? succeeded(response.data) : failed())
  onComplete(error)
  yield* followRefusal(error)
}

/** A new limit or algorithm changes when cards are due. */
function* completeScheduleUpdate(update: Update) {
  yield* completeUpdate(update)
  if (update.result.response) {
    yield* put(deckCardsChangedAction({ deckId: update.deckId, isEveryCardAffected: true }))
  }
}

export function* updateDeckWorker({ payload }: ReturnType<typeof updateDeckAction>) {
  const { deckId, params, isSilent = false, onComplete } = payload
  function* update() {
    yield* completeUpdate({
      deckId,
      result: yield* callAPIWithQueue(DecksAPI.updateDeck, DECKS_QUEUE, deckId, params),
      succeeded: updateDeckSucceededAction,
      failed: updateDeckFailedAction,
      onComplete,
    })
  }
  yield* isSilent ? update() : withLoading(update)
}

/** The request contains both limits, and the other one may have changed since the deck loaded. */
async function updateOneLimit(...[deck, cardsPerDay, type]: Parameters<typeof DecksAPI.updateCPD>) {
  const { response } = await DecksAPI.getDeck(deck.id)
  const loaded = response?.data.decks.find(({ id }) => id === deck.id)
  const current = loaded?.algorithmType === AlgorithmType.spacedRepetition ? loaded : deck
  return DecksAPI.updateCPD(current, cardsPerDay, type)
}

export function* updateCPDWorker({ payload }: ReturnType<typeof updateCPDAction>) {
  const { deck, cpd, type, onComplete } = payload
  yield* completeScheduleUpdate({
    deckId: deck.id,
    result: yield* callAPIWithQueue(updateOneLimit, DECKS_QUEUE, deck, cpd, type),
    succeeded: updateCPDSucceededAction,
    failed: updateCPDFailedAction,
    onComplete,
  })
}

export function* updateAlgorithmPresetWorker({ payload }: ReturnType<typeof updateAlgorithmPresetAction>) {
  const { deckId, algorithmPreset, onComplete } = payload
  yield* completeScheduleUpdate({
    deckId,
    result: yield* callAPIWithQueue(DecksAPI.updateAlgorithmPreset, DECKS_QUEUE, deckId, algorithmPreset),
    succeeded: updateAlgorithmPresetSucceededAction,
    failed: updateAlgorithmPresetFailedAction,
    onComplete,
  })
}

export function* resetDeckProgressWorker({ payload }: ReturnType<typeof resetDeckProgressAction>) {
  const { deckId, onComplete } = payload
  const { response, error } = yield* callAPIWithQueue(DecksAPI.resetProgress, DECKS_QUEUE, deckId)
  if (!response) {
    yield* put(loadDeckFailedAction(error))
    onComplete(error)
    yield* followRefusal(error)
    return
  }
  yield* put(loadDeckSucceededAction(response.data))
  yield* put(deckCardsChangedAction({ deckId, isEveryCardAffected: true }))
  yield* reloadNotesWorker(deckId)
  onComplete()
  yield* reloadDecks([deckId])
}

export function* duplicateDeckWorker({ payload }: ReturnType<typeof duplicateDeckAction>) {
  const { deckId, shouldKeepProgress, options, onComplete } = payload
  const { error } = yield* callAPI(DecksAPI.duplicateDeck, deckId, shouldKeepProgress, options)
  const folderOrHome = options ? 'folder' : 'mydecks'
  AppAnalytics.getInstance().logEvent('deck_action_duplicate', {
    location: options?.destinationId === undefined ? folderOrHome : 'subdeck',
  })
  if (error) {
    yield* put(duplicateDeckFailedAction())
  } else {
    AppAnalytics.getInstance().logEvent('deck_added', { type: 'duplicated', location: 'deck_setting' })
    yield* put(addOrUpdatePollingDeckStateAction({ deckId, state: DeckState.duplicating }))
    yield* put(duplicateDeckSucceededAction())
  }
  onComplete(error)
  yield* followRefusal(error)
}

function* loadActivatedDeck(deckId: DeckId) {
  const { response, error } = yield* callAPIWithQueue(DecksAPI.getDeck, DECKS_QUEUE, deckId)
  yield* put(response ? activateDeckSucceededAction(response.data) : loadDeckFailedAction(error))
  yield* put(loadLightHierarchyAction())
}

export function* activateDeckWorker({
  payload: { deckId, onComplete },
}: ReturnType<typeof activateDeckAction>) {
  const { error } = yield* callAPIWithQueue(DecksAPI.activateDeck, DECKS_QUEUE, deckId)
  if (error) yield* put(activateDeckFailedAction())
  else yield* loadActivatedDeck(deckId)
  onComplete(error)
}
