import type {
  CategorizedLibraryDecks,
  LibraryCategory,
  LibraryDeck,
  LibraryDeckId,
} from '@core/Models/LibraryDeck'
import {
  type ContentState,
  createFailedContentState,
  LOADING_CONTENT_STATE,
  NOT_STARTED_CONTENT_STATE,
  SUCCESS_CONTENT_STATE,
} from '@core/Store/Utils/ContentState'
import { createSlice, type PayloadAction } from '@reduxjs/toolkit'

type LibraryState = {
  /** The front page. Its categories are persisted, so that they appear at once. */
  categorizedDecks: CategorizedLibraryDecks[]
  categories: LibraryCategory[]
  contentState: ContentState
  searchDecks: LibraryDeck[]
  searchContentState: ContentState
  /** Popular searches. */
  searchTrending: string[]
  searchTrendingContentState: ContentState
  /** Decks that were opened individually. */
  decksMap: Record<LibraryDeckId, LibraryDeck>
  /** Increases with each rating by the user, which reloads the visible ratings and reviews. */
  givenRatingsCount: number
}

const LIBRARY_INITIAL_STATE: LibraryState = {
  categorizedDecks: [],
  categories: [],
  contentState: LOADING_CONTENT_STATE,
  searchDecks: [],
  searchContentState: NOT_STARTED_CONTENT_STATE,
  searchTrending: [],
  searchTrendingContentState: NOT_STARTED_CONTENT_STATE,
  decksMap: {},
  givenRatingsCount: 0,
}

const slice = createSlice({
  name: 'library',
  initialState: LIBRARY_INITIAL_STATE,
  reducers: {
    loadCategorizedLibraryDecks(state) {
      state.contentState = LOADING_CONTENT_STATE
    },
    loadCategorizedLibraryDecksSucceeded(
      state,
      { payload }: PayloadAction<Pick<LibraryState, 'categorizedDecks' | 'categories'>>,
    ) {
      return { ...state, ...payload, contentState: SUCCESS_CONTENT_STATE }
    },
    loadCategorizedLibraryDecksFailed(state, { payload }: PayloadAction<{ error: Error }>) {
      state.contentState = createFailedContentState(payload.error)
    },

    searchLibrary(state, _action: PayloadAction<{ query: string }>) {
      state.searchContentState = LOADING_CONTENT_STATE
      state.searchDecks = []
    },
    searchLibrarySucceeded(state, { payload }: PayloadAction<{ decks: LibraryDeck[] }>) {
      state.searchContentState = SUCCESS_CONTENT_STATE
      state.searchDecks = payload.decks
    },
    searchLibraryFailed(state, { payload }: PayloadAction<{ error: Error }>) {
      state.searchContentState = createFailedContentState(payload.error)
    },
    searchLibraryReset(state) {
      state.searchContentState = NOT_STARTED_CONTENT_STATE
      state.searchDecks = []
    },

    librarySearchTrending(state) {
      state.searchTrendingContentState = LOADING_CONTENT_STATE
    },
    librarySearchTrendingSucceeded(state, { payload }: PayloadAction<{ searchTrending: string[] }>) {
      state.searchTrendingContentState = SUCCESS_CONTENT_STATE
      state.searchTrending = payload.searchTrending
    },
    librarySearchTrendingFailed(state, { payload }: PayloadAction<{ error: Error }>) {
      state.searchTrendingContentState = createFailedContentState(payload.error)
    },

    loadLibraryDeckSucceeded(state, { payload }: PayloadAction<LibraryDeck>) {
      state.decksMap[payload.id] = payload
    },
    deckRated(state) {
      state.givenRatingsCount += 1
    },
  },
})

export const {
  loadCategorizedLibraryDecks: loadCategorizedLibraryDecksAction,
  loadCategorizedLibraryDecksSucceeded: loadCategorizedLibraryDecksSucceededAction,
  loadCategorizedLibraryDecksFailed: loadCategorizedLibraryDecksFailedAction,
  searchLibrary: searchLibraryAction,
  searchLibrarySucceeded: searchLibrarySucceededAction,
  searchLibraryFailed: searchLibraryFailedAction,
  searchLibraryReset: searchLibraryResetAction,
  librarySearchTrending: librarySearchTrendingAction,
  librarySearchTrendingSucceeded: librarySearchTrendingSucceededAction,
  librarySearchTrendingFailed: librarySearchTrendingFailedAction,
  loadLibraryDeckSucceeded: loadLibraryDeckSucceededAction,
  deckRated: deckRatedAction,
} = slice.actions
export const libraryReducer = slice.reducer
