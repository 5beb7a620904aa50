import { callAPI, callAPIWithQueue } from '@core/API/callAPI'
import { selectUserId } from '@core/Store/Auth/AuthSelectors'
import { withLoading } from '@core/Store/Loading/withLoading'
import { unwrapUndefined } from '@core/Store/Utils/unwrapUndefined'
import { put, select } from 'typed-redux-saga'
import {
  addDecksAction,
  type addSharedDeckAction,
  type getCollaboratorsAction,
  getCollaboratorsSucceededAction,
  type loadSharedDeckAction,
  type loadSharedDeckExampleCardsAction,
  type loadSharedDeckExampleNotesAction,
  type removeCollaboratorAction,
  removeCollaboratorSucceededAction,
  type removeSharedDeckAction,
  removeSharedDeckSucceededAction,
  type updateCollaboratorRoleAction,
  updateCollaboratorRoleSucceededAction,
} from '../DecksActions'
import { DecksAPI } from '../DecksAPI'
import {
  addSharedDeckFailedAction,
  addSharedDeckSucceededAction,
  getCollaboratorsFailedAction,
  loadSharedDeckExampleCardsFailedAction,
  loadSharedDeckExampleCardsSucceededAction,
  loadSharedDeckExampleNotesFailedAction,
  loadSharedDeckExampleNotesSucceededAction,
  loadSharedDeckFailedAction,
  loadSharedDeckSucceededAction,
  removeCollaboratorFailedAction,
  removeSharedDeckFailedAction,
  updateCollaboratorRoleFailedAction,
} from '../DecksOutcomeActions'
import { DECKS_QUEUE } from '../DecksQueue'
import { followRefusal } from './reloadWorkers'
import { toResult } from './toResult'

export function* loadSharedDeckWorker({
  payload: { token, onComplete },
}: ReturnType<typeof loadSharedDeckAction>) {
  const result = yield* callAPI(DecksAPI.getSharedDeck, token)
  yield* put(result.error ? loadSharedDeckFailedAction() : loadSharedDeckSucceededAction())
  onComplete(toResult(result, deck => deck))
}

export function* loadSharedDeckExampleNotesWorker({
  payload: { token, offset, limit, onComplete },
}: ReturnType<typeof loadSharedDeckExampleNotesAction>) {
  const result = yield* callAPI(DecksAPI.getSharedDeckNotes, token, limit, offset)
  yield* put(
    result.error ? loadSharedDeckExampleNotesFailedAction() : loadSharedDeckExampleNotesSucceededAction(),
  )
  onComplete(toResult(result, notes => notes))
}

export function* loadSharedDeckExampleCardsWorker({
  payload: { token, offset, limit, onComplete },
}: ReturnType<typeof loadSharedDeckExampleCardsAction>) {
  const result = yield* callAPI(DecksAPI.getSharedDeckCards, token, limit, offset)
  yield* put(
    result.error ? loadSharedDeckExampleCardsFailedAction() : loadSharedDeckExampleCardsSucceededAction(),
  )
  onComplete(toResult(result, cards => cards))
}

/** The joined deck is in the state before the caller hears of it. */
export function* addSharedDeckWorker({
  payload: { token, onComplete },
}: ReturnType<typeof addSharedDeckAction>) {
  const userId = unwrapUndefined(yield* select(selectUserId))
  const result = yield* callAPI(DecksAPI.addSharedDeck, userId, token)
  if (result.response) {
    yield* put(addSharedDeckSucceededAction())
    yield* put(addDecksAction(result.response.data))
  } else {
    yield* put(addSharedDeckFailedAction())
  }
  onComplete(toResult(result, ({ hierarchy }) => hierarchy[0]?.id))
}

export function* removeSharedDeckWorker({
  payload: { deckId, onComplete },
}: ReturnType<typeof removeSharedDeckAction>) {
  yield* withLoading(function* () {
    const { response, error } = yield* callAPIWithQueue(DecksAPI.removeSharedDeck, DECKS_QUEUE, deckId)
    yield* put(
      response ? removeSharedDeckSucceededAction(response.data.deckId) : removeSharedDeckFailedAction(),
    )
    onComplete(error)
    yield* followRefusal(error)
  })
}

export function* getCollaboratorsWorker({
  payload: { deckId, onComplete },
}: ReturnType<typeof getCollaboratorsAction>) {
  const { response, error } = yield* callAPI(DecksAPI.getCollaborators, deckId)
  if (response) {
    const { owner, deckCollaborators } = response.data
    yield* put(getCollaboratorsSucceededAction({ deckId, collaborators: [owner, ...deckCollaborators] }))
  } else {
    yield* put(getCollaboratorsFailedAction({ deckId }))
  }
  onComplete(error)
}

export function* updateCollaboratorRoleWorker({
  payload: { deckId, collaboratorId, role, onComplete },
}: ReturnType<typeof updateCollaboratorRoleAction>) {
  const { response, error } = yield* callAPI(DecksAPI.updateCollaboratorRole, collaboratorId, role)
  yield* put(
    response
      ? updateCollaboratorRoleSucceededAction({ deckId, collaborator: response.data })
      : updateCollaboratorRoleFailedAction({ deckId, collaboratorId }),
  )
  onComplete(error)
}

export function* removeCollaboratorWorker({
  payload: { deckId, collaboratorId, onComplete },
}: ReturnType<typeof removeCollaboratorAction>) {
  const { error } = yield* callAPI(DecksAPI.removeCollaborator, collaboratorId)
  yield* put(
    error
      ? removeCollaboratorFailedAction({ deckId, collaboratorId })
      : removeCollaboratorSucceededAction({ deckId, collaboratorId }),
  )
  onComplete(error)
}
