import { checkIsRefusal } from '@core/API/APIError'
import { callAPI, callAPIWithQueue } from '@core/API/callAPI'
import type { DeckId } from '@core/Models/Deck'
import { selectUserId } from '@core/Store/Auth/AuthSelectors'
import { addDecksAction } from '@core/Store/Decks/DecksActions'
import { DECKS_QUEUE } from '@core/Store/Decks/DecksQueue'
import { followRefusal, removeDecksFromStore } from '@core/Store/Decks/Workers/reloadWorkers'
import { withLoading } from '@core/Store/Loading/withLoading'
import { callAPIUntilCurrent } from '@core/Store/Utils/callAPIUntilCurrent'
import { unwrapUndefined } from '@core/Store/Utils/unwrapUndefined'
import { isAnyOf } from '@reduxjs/toolkit'
import { put, select, takeEvery } from 'typed-redux-saga'
import {
  addSharedDeckAction,
  addSharedDeckFailedAction,
  addSharedDeckSucceededAction,
  getCollaboratorsAction,
  getCollaboratorsFailedAction,
  getCollaboratorsSucceededAction,
  loadSharedDeckAction,
  loadSharedDeckExampleCardsAction,
  loadSharedDeckExampleCardsFailedAction,
  loadSharedDeckExampleCardsSucceededAction,
  loadSharedDeckExampleNotesAction,
  loadSharedDeckExampleNotesFailedAction,
  loadSharedDeckExampleNotesSucceededAction,
  loadSharedDeckFailedAction,
  loadSharedDeckSucceededAction,
  removeCollaboratorAction,
  removeCollaboratorFailedAction,
  removeCollaboratorSucceededAction,
  removeSharedDeckAction,
  removeSharedDeckFailedAction,
  removeSharedDeckSucceededAction,
  updateCollaboratorRoleAction,
  updateCollaboratorRoleFailedAction,
  updateCollaboratorRoleSucceededAction,
} from './DeckSharingActions'
import { DeckSharingAPI } from './DeckSharingAPI'

function* loadSharedDeckWorker({ payload: { token, onComplete } }: ReturnType<typeof loadSharedDeckAction>) {
  const { response, error } = yield* callAPI(DeckSharingAPI.getSharedDeck, token)
  yield* put(response ? loadSharedDeckSucceededAction() : loadSharedDeckFailedAction())
  onComplete(response ? { data: response.data } : { error })
}

function* loadSharedDeckExampleNotesWorker({
  payload: { token, offset, limit, onComplete },
}: ReturnType<typeof loadSharedDeckExampleNotesAction>) {
  const { response, error } = yield* callAPI(DeckSharingAPI.getSharedDeckNotes, token, limit, offset)
  yield* put(
    response ? loadSharedDeckExampleNotesSucceededAction() : loadSharedDeckExampleNotesFailedAction(),
  )
  onComplete(response ? { data: response.data } : { error })
}

function* loadSharedDeckExampleCardsWorker({
  payload: { token, offset, limit, onComplete },
}: ReturnType<typeof loadSharedDeckExampleCardsAction>) {
  const { response, error } = yield* callAPI(DeckSharingAPI.getSharedDeckCards, token, limit, offset)
  yield* put(
    response ? loadSharedDeckExampleCardsSucceededAction() : loadSharedDeckExampleCardsFailedAction(),
  )
  onComplete(response ? { data: response.data } : { error })
}

/** Updates the state before it calls back. */
function* addSharedDeckWorker({ payload: { token, onComplete } }: ReturnType<typeof addSharedDeckAction>) {
  const userId = unwrapUndefined(yield* select(selectUserId))
  const { response, error } = yield* callAPIWithQueue(
    DeckSharingAPI.addSharedDeck,
    DECKS_QUEUE,
    userId,
    token,
  )
  if (response) {
    yield* put(addSharedDeckSucceededAction())
    yield* put(addDecksAction(response.data))
  } else {
    yield* put(addSharedDeckFailedAction())
  }
  onComplete(response ? { data: response.data.hierarchy[0]?.id } : { error })
}

function* removeSharedDeckWorker({
  payload: { deckId, onComplete },
}: ReturnType<typeof removeSharedDeckAction>) {
  yield* withLoading(function* () {
    const { response, error } = yield* callAPIWithQueue(DeckSharingAPI.removeSharedDeck, DECKS_QUEUE, deckId)
    if (response) yield* removeDecksFromStore(removeSharedDeckSucceededAction(response.data.deckId))
    else yield* put(removeSharedDeckFailedAction())
    onComplete(error)
    yield* followRefusal(error)
  })
}

const checkIsCollaboratorsChange = isAnyOf(
  updateCollaboratorRoleSucceededAction,
  removeCollaboratorSucceededAction,
)

function* getCollaboratorsWorker({
  payload: { deckId, onComplete },
}: ReturnType<typeof getCollaboratorsAction>) {
  const { response, error } = yield* callAPIUntilCurrent(
    () => DeckSharingAPI.getCollaborators(deckId),
    checkIsCollaboratorsChange,
  )
  if (response) {
    const { owner, deckCollaborators } = response.data
    yield* put(getCollaboratorsSucceededAction({ deckId, collaborators: [owner, ...deckCollaborators] }))
  } else {
    yield* put(getCollaboratorsFailedAction({ deckId }))
  }
  onComplete(error)
}

/** Reloads the collaborators after a refused change, since one who has left the deck would stay in the list. */
function* followRefusedChange(deckId: DeckId, error: Error | undefined) {
  if (checkIsRefusal(error)) yield* put(getCollaboratorsAction({ deckId, onComplete: () => undefined }))
}

function* updateCollaboratorRoleWorker({
  payload: { deckId, collaboratorId, role, onComplete },
}: ReturnType<typeof updateCollaboratorRoleAction>) {
  const { response, error } = yield* callAPI(DeckSharingAPI.updateCollaboratorRole, collaboratorId, role)
  yield* put(
    response
      ? updateCollaboratorRoleSucceededAction({ deckId, collaborator: response.data })
      : updateCollaboratorRoleFailedAction({ deckId, collaboratorId }),
  )
  onComplete(error)
  yield* followRefusedChange(deckId, error)
}

function* removeCollaboratorWorker({
  payload: { deckId, collaboratorId, onComplete },
}: ReturnType<typeof removeCollaboratorAction>) {
  const { error } = yield* callAPI(DeckSharingAPI.removeCollaborator, collaboratorId)
  yield* put(
    error
      ? removeCollaboratorFailedAction({ deckId, collaboratorId })
      : removeCollaboratorSucceededAction({ deckId, collaboratorId }),
  )
  onComplete(error)
  yield* followRefusedChange(deckId, error)
}

export function* DeckSharingSaga() {
  yield* takeEvery(loadSharedDeckAction, loadSharedDeckWorker)
  yield* takeEvery(loadSharedDeckExampleNotesAction, loadSharedDeckExampleNotesWorker)
  yield* takeEvery(loadSharedDeckExampleCardsAction, loadSharedDeckExampleCardsWorker)
  yield* takeEvery(addSharedDeckAction, addSharedDeckWorker)
  yield* takeEvery(removeSharedDeckAction, removeSharedDeckWorker)
  yield* takeEvery(getCollaboratorsAction, getCollaboratorsWorker)
  yield* takeEvery(updateCollaboratorRoleAction, updateCollaboratorRoleWorker)
  yield* takeEvery(removeCollaboratorAction, removeCollaboratorWorker)
}
