import { callAPI } from '@core/API/callAPI'
import { loadDeckAction } from '@core/Store/Decks/DecksActions'
import { put, takeEvery } from 'typed-redux-saga'
import {
  loadDeckRevisionAction,
  loadDeckRevisionFailedAction,
  loadDeckRevisionSucceededAction,
  publishDeckAction,
  publishDeckFailedAction,
  publishDeckSucceededAction,
  reportDeckAction,
  reportDeckFailedAction,
  reportDeckSucceededAction,
  unpublishDeckAction,
  unpublishDeckFailedAction,
  unpublishDeckSucceededAction,
} from './DeckPublishingActions'
import { DeckPublishingAPI } from './DeckPublishingAPI'

function* publishDeckWorker({
  payload: { deckId, name, description, onComplete },
}: ReturnType<typeof publishDeckAction>) {
  const { error } = yield* callAPI(DeckPublishingAPI.publishDeck, deckId, name, description)
  if (!error) yield* put(loadDeckAction({ deckId }))
  yield* put(error ? publishDeckFailedAction() : publishDeckSucceededAction())
  onComplete(error)
}

function* unpublishDeckWorker({
  payload: { deckId, deckRevisionId, onComplete },
}: ReturnType<typeof unpublishDeckAction>) {
  const { error } = yield* callAPI(DeckPublishingAPI.unpublishDeck, deckRevisionId)
  if (!error) yield* put(loadDeckAction({ deckId }))
  yield* put(error ? unpublishDeckFailedAction() : unpublishDeckSucceededAction())
  onComplete(error)
}

function* loadDeckRevisionWorker({ payload }: ReturnType<typeof loadDeckRevisionAction>) {
  const { response } = yield* callAPI(DeckPublishingAPI.getDeckRevision, payload.deckRevisionId)
  yield* put(
    response
      ? loadDeckRevisionSucceededAction({ deckRevision: response.data })
      : loadDeckRevisionFailedAction(),
  )
}

function* reportDeckWorker({
  payload: { deckId, reportMessage, onComplete },
}: ReturnType<typeof reportDeckAction>) {
  const { error } = yield* callAPI(DeckPublishingAPI.reportDeck, deckId, reportMessage)
  yield* put(error ? reportDeckFailedAction() : reportDeckSucceededAction())
  onComplete(error)
}

export function* DeckPublishingSaga() {
  yield* takeEvery(publishDeckAction, publishDeckWorker)
  yield* takeEvery(unpublishDeckAction, unpublishDeckWorker)
  yield* takeEvery(loadDeckRevisionAction, loadDeckRevisionWorker)
  yield* takeEvery(reportDeckAction, reportDeckWorker)
}
