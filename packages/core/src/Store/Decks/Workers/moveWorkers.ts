import { callAPIWithQueue } from '@core/API/callAPI'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import { moveArrayItem } from '@core/Utils/moveArrayItem'
import { put, select } from 'typed-redux-saga'
import { deckMovedAction } from '../DeckEvents'
import {
  loadDecksAction,
  type moveDeckAction,
  moveDeckInLightHierarchyAction,
  moveDeckSucceededAction,
  type reorderDecksAction,
  reorderDecksHierarchyAction,
  reorderLightHierarchyAction,
} from '../DecksActions'
import { DecksAPI } from '../DecksAPI'
import { moveDeckFailedAction } from '../DecksOutcomeActions'
import { DECKS_QUEUE } from '../DecksQueue'
import { selectDeck, selectDecksHierarchy, selectRootDeck } from '../DecksSelectors'
import { followRefusal, reloadDecks, selectParentIds } from './reloadWorkers'

export function* moveDeckWorker({ payload }: ReturnType<typeof moveDeckAction>) {
  const { deckId, newParentId, folderId, onComplete } = payload
  const deck = yield* select(selectDeck(deckId))
  const formerRoot = yield* select(selectRootDeck(deck))
  const newRoot = yield* select(selectRootDeck(yield* select(selectDeck(newParentId))))
  const formerParentIds = yield* selectParentIds(deckId)

  const { response, error } = yield* callAPIWithQueue(
    DecksAPI.moveDeck,
    DECKS_QUEUE,
    deckId,
    newParentId,
    folderId,
  )
  if (!response) {
    yield* put(moveDeckFailedAction())
    onComplete(error)
    yield* followRefusal(error)
    return
  }
  // Moves the deck in the light tree first: the answer does not contain folders, and the deck would disappear on its
  // way into one.
  yield* put(moveDeckInLightHierarchyAction({ deckId, parentDeckId: newParentId, folderId }))
  yield* put(moveDeckSucceededAction({ hierarchy: response.data.hierarchy, deckId }))
  onComplete()
  // Settings and collaborators belong to the whole tree, so they have changed for the moved decks.
  yield* reloadDecks([deckId, ...formerParentIds])
  if (deck) yield* put(deckMovedAction({ deck, formerRoot, newRoot }))
}

/** Shows the new order at once. If the service refuses it, the decks return to the saved order. */
export function* reorderDecksWorker({
  payload: { fromIndex, toIndex },
}: ReturnType<typeof reorderDecksAction>) {
  const oldOrder = yield* select(selectDecksHierarchy)
  const hierarchy = moveArrayItem(oldOrder, fromIndex, toIndex)
  const orderedDeckIds = hierarchy.map(({ id }) => id)
  yield* put(reorderDecksHierarchyAction({ hierarchy }))
  const { error } = yield* callAPIWithQueue(DecksAPI.reorderDecks, DECKS_QUEUE, orderedDeckIds)
  if (!error) {
    yield* put(reorderLightHierarchyAction({ orderedDeckIds }))
    return
  }
  yield* put(reorderDecksHierarchyAction({ hierarchy: oldOrder }))
  Alert.showError(error)
  // Loaded from the service, since the previous order may not have been saved either.
  yield* put(loadDecksAction())
}
