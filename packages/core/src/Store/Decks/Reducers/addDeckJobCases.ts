import type { ActionReducerMapBuilder } from '@reduxjs/toolkit'
import {
  addOrUpdatePollingDeckStateAction,
  clearPendingAiStreamToastAction,
  removePollingDeckStateAction,
  setPendingAiStreamToastAction,
  startDecksPollingAction,
  stopDecksPollingAction,
} from '../DecksActions'
import type { DecksState } from '../DecksState'
import type { PollingDeckState } from '../PollingDeckState'

const putPollingState = (states: readonly PollingDeckState[], added: PollingDeckState) => [
  ...states.filter(({ deckId }) => deckId !== added.deckId),
  added,
]

/** Reducers for the service's jobs on decks. */
export function addDeckJobCases(builder: ActionReducerMapBuilder<DecksState>) {
  builder
    .addCase(addOrUpdatePollingDeckStateAction, (state, { payload }) => {
      state.pollingDeckStates = putPollingState(state.pollingDeckStates, payload)
    })
    .addCase(removePollingDeckStateAction, (state, { payload: deckId }) => {
      state.pollingDeckStates = state.pollingDeckStates.filter(job => job.deckId !== deckId)
    })
    .addCase(startDecksPollingAction, state => {
      state.isPollingDecksStatus = true
    })
    .addCase(stopDecksPollingAction, state => {
      state.isPollingDecksStatus = false
      state.pollingDeckStates = []
    })
    .addCase(setPendingAiStreamToastAction, (state, { payload }) => {
      state.pendingAiStreamToast = payload
    })
    .addCase(clearPendingAiStreamToastAction, state => {
      state.pendingAiStreamToast = null
    })
}
