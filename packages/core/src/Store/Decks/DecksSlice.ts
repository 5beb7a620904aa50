import { createReducer } from '@reduxjs/toolkit'
import { LOADING_CONTENT_STATE } from '../Utils/ContentState'
import type { DecksState } from './DecksState'
import { addDeckDetailCases } from './Reducers/addDeckDetailCases'
import { addDeckJobCases } from './Reducers/addDeckJobCases'
import { addDeckTreeCases } from './Reducers/addDeckTreeCases'

export const DECKS_INITIAL_STATE: DecksState = {
  decks: [],
  folders: {},
  hierarchy: [],
  templates: [],
  numberOfArchivedDecks: 0,
  contentState: LOADING_CONTENT_STATE,
  hasDecksEverBeenLoaded: false,
  lightHierarchy: { folders: [], decks: [] },
  pollingDeckStates: [],
  isPollingDecksStatus: false,
  expandedDeckIds: [],
  archivedDecks: [],
  pendingAiStreamToast: null,
}

export const decksReducer = createReducer(DECKS_INITIAL_STATE, builder => {
  addDeckTreeCases(builder)
  addDeckJobCases(builder)
  addDeckDetailCases(builder)
})
