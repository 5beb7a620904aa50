import { callAPIWithQueue } from '@core/API/callAPI'
import { put } from 'typed-redux-saga'
import {
  type archiveDeckAction,
  archiveDeckSucceededAction,
  getArchivedDecksAction,
  getArchivedDecksSucceededAction,
  type restoreArchivedDeckAction,
  restoreArchivedDeckSucceededAction,
} from '../DecksActions'
import { DecksAPI } from '../DecksAPI'
import {
  archiveDeckFailedAction,
  getArchivedDecksFailedAction,
  restoreArchivedDeckFailedAction,
} from '../DecksOutcomeActions'
import { DECKS_QUEUE } from '../DecksQueue'
import { followRefusal, reloadDecks, removeDecksFromStore, selectParentIds } from './reloadWorkers'

export function* archiveDeckWorker({
  payload: { deckId, onComplete },
}: ReturnType<typeof archiveDeckAction>) {
  // Selected first, since a tree that loads meanwhile no longer contains the deck.
  const parentIds = yield* selectParentIds(deckId)
  const { error } = yield* callAPIWithQueue(DecksAPI.archiveDeck, DECKS_QUEUE, deckId)
  if (error) {
    yield* put(archiveDeckFailedAction())
  } else {
    yield* removeDecksFromStore(archiveDeckSucceededAction(deckId))
    yield* reloadDecks(parentIds)
  }
  onComplete(error)
  yield* followRefusal(error)
}

export function* restoreArchivedDeckWorker({
  payload: { deckId, onComplete },
}: ReturnType<typeof restoreArchivedDeckAction>) {
  const { error } = yield* callAPIWithQueue(DecksAPI.restoreArchivedDeck, DECKS_QUEUE, deckId)
  yield* put(error ? restoreArchivedDeckFailedAction() : restoreArchivedDeckSucceededAction(deckId))
  if (error) return onComplete(error)
  // The service also restores the deck's parents. They must leave the archive's list, where deleting them would delete
  // this deck too.
  yield* put(getArchivedDecksAction({ onComplete: () => onComplete() }))
}

export function* getArchivedDecksWorker({
  payload: { onComplete },
}: ReturnType<typeof getArchivedDecksAction>) {
  const { response, error } = yield* callAPIWithQueue(DecksAPI.getArchivedDecks, DECKS_QUEUE)
  yield* put(response ? getArchivedDecksSucceededAction(response.data.decks) : getArchivedDecksFailedAction())
  onComplete(error)
}
