import { callAPI } from '@core/API/callAPI'
import { put } from 'typed-redux-saga'
import {
  loadDeckAction,
  type loadDeckRevisionAction,
  loadDeckRevisionSucceededAction,
  type publishDeckAction,
  type reportDeckAction,
  type unpublishDeckAction,
} from '../DecksActions'
import { DecksAPI } from '../DecksAPI'
import {
  loadDeckRevisionFailedAction,
  publishDeckFailedAction,
  publishDeckSucceededAction,
  reportDeckFailedAction,
  reportDeckSucceededAction,
  unpublishDeckFailedAction,
  unpublishDeckSucceededAction,
} from '../DecksOutcomeActions'

export function* publishDeckWorker({
  payload: { deckId, name, description, onComplete },
}: ReturnType<typeof publishDeckAction>) {
  const { error } = yield* callAPI(DecksAPI.publishDeck, deckId, name, description)
  if (!error) yield* put(loadDeckAction({ deckId }))
  yield* put(error ? publishDeckFailedAction() : publishDeckSucceededAction())
  onComplete(error)
}

export function* unpublishDeckWorker({
  payload: { deckId, deckRevisionId, onComplete },
}: ReturnType<typeof unpublishDeckAction>) {
  const { error } = yield* callAPI(DecksAPI.unpublishDeck, deckRevisionId)
  if (!error) yield* put(loadDeckAction({ deckId }))
  yield* put(error ? unpublishDeckFailedAction() : unpublishDeckSucceededAction())
  onComplete(error)
}

export function* loadDeckRevisionWorker({ payload }: ReturnType<typeof loadDeckRevisionAction>) {
  const { response } = yield* callAPI(DecksAPI.getDeckRevision, payload.deckRevisionId)
  yield* put(
    response
      ? loadDeckRevisionSucceededAction({ deckRevision: response.data })
      : loadDeckRevisionFailedAction(),
  )
}

export function* reportDeckWorker({
  payload: { deckId, reportMessage, onComplete },
}: ReturnType<typeof reportDeckAction>) {
  const { error } = yield* callAPI(DecksAPI.reportDeck, deckId, reportMessage)
  yield* put(error ? reportDeckFailedAction() : reportDeckSucceededAction())
  onComplete(error)
}
