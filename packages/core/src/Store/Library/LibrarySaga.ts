import { baseCallAPI, callAPI, callAPIWithQueue } from '@core/API/callAPI'
import { DeckState } from '@core/Models/DeckEnums'
import { DEFAULT_DEBOUNCE_TIME } from '@core/Services/Connectivity/InternetStateManager'
import { addDecksAction, addOrUpdatePollingDeckStateAction } from '@core/Store/Decks/DecksActions'
import { DECKS_QUEUE } from '@core/Store/Decks/DecksQueue'
import { call, delay, put, takeEvery, takeLatest } from 'typed-redux-saga'
import {
  cloneDeckAction,
  cloneDeckFailedAction,
  cloneDeckSucceededAction,
  loadLibraryDeckAction,
} from './LibraryActions'
import { LibraryAPI } from './LibraryAPI'
import {
  librarySearchTrendingAction,
  librarySearchTrendingFailedAction,
  librarySearchTrendingSucceededAction,
  loadCategorizedLibraryDecksAction,
  loadCategorizedLibraryDecksFailedAction,
  loadCategorizedLibraryDecksSucceededAction,
  loadLibraryDeckSucceededAction,
  searchLibraryAction,
  searchLibraryFailedAction,
  searchLibraryResetAction,
  searchLibrarySucceededAction,
} from './LibrarySlice'

function* loadCategorizedLibraryDecksWorker() {
  const [sections, categories] = yield* call(() =>
    Promise.all([baseCallAPI(LibraryAPI.getCategorizedLibraryDecks), baseCallAPI(LibraryAPI.getCategories)]),
  )
  if (sections.response && categories.response) {
    yield* put(
      loadCategorizedLibraryDecksSucceededAction({
        categorizedDecks: sections.response.data,
        categories: categories.response.data,
      }),
    )
  } else {
    const error = categories.error ?? sections.error
    if (error) yield* put(loadCategorizedLibraryDecksFailedAction({ error }))
  }
}

/** A reset cancels the running search, so that no answer arrives afterwards. */
function* searchLibraryWorker(
  action: ReturnType<typeof searchLibraryAction> | ReturnType<typeof searchLibraryResetAction>,
) {
  if (!searchLibraryAction.match(action)) return
  yield* delay(DEFAULT_DEBOUNCE_TIME)
  const { response, error } = yield* callAPI(LibraryAPI.search, action.payload.query)
  yield* put(
    response ? searchLibrarySucceededAction({ decks: response.data }) : searchLibraryFailedAction({ error }),
  )
}

function* librarySearchTrendingWorker() {
  const { response, error } = yield* callAPI(LibraryAPI.getSearchTrending)
  yield* put(
    response
      ? librarySearchTrendingSucceededAction({ searchTrending: response.data })
      : librarySearchTrendingFailedAction({ error }),
  )
}

/** Updates the state before it calls back. */
function* cloneDeckWorker({
  payload: { deckId, searchQuery, onComplete },
}: ReturnType<typeof cloneDeckAction>) {
  const { response, error } = yield* callAPIWithQueue(LibraryAPI.cloneDeck, DECKS_QUEUE, deckId, searchQuery)
  const [copy] = response?.data.decks ?? []
  if (response) {
    yield* put(cloneDeckSucceededAction())
    yield* put(addDecksAction(response.data))
    // The remaining cards of a large deck are copied while the user studies the first ones.
    if (copy?.state === DeckState.cloning) {
      yield* put(addOrUpdatePollingDeckStateAction({ deckId: copy.id, state: DeckState.cloning }))
    }
  } else {
    yield* put(cloneDeckFailedAction())
  }
  onComplete(response ? { data: copy?.id } : { error })
}

function* loadLibraryDeckWorker({
  payload: { deckId, onComplete },
}: ReturnType<typeof loadLibraryDeckAction>) {
  const { response, error } = yield* callAPI(LibraryAPI.getDeck, deckId)
  if (response) yield* put(loadLibraryDeckSucceededAction(response.data))
  onComplete?.(error)
}

export function* LibrarySaga() {
  yield* takeLatest(loadCategorizedLibraryDecksAction, loadCategorizedLibraryDecksWorker)
  yield* takeLatest([searchLibraryAction, searchLibraryResetAction], searchLibraryWorker)
  yield* takeLatest(librarySearchTrendingAction, librarySearchTrendingWorker)
  yield* takeEvery(cloneDeckAction, cloneDeckWorker)
  yield* takeEvery(loadLibraryDeckAction, loadLibraryDeckWorker)
}
