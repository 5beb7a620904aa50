import { DeckState } from '@core/Models/DeckEnums'
import {
  uploadDeckCancelSucceededAction,
  uploadDeckFailedAction,
  uploadDeckFinishedAction,
  uploadDeckProgressChangedAction,
  uploadDeckStartedAction,
} from '@core/Store/Import/ImportActions'
import { type ActionReducerMapBuilder, current } from '@reduxjs/toolkit'
import { addDecksData } from '../Arrangement/updateStateWithNewDecksData'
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

/** Deck files on their way, and what the service is still doing to decks. */
export function addDeckJobCases(builder: ActionReducerMapBuilder<DecksState>) {
  builder
    .addCase(uploadDeckStartedAction, ({ uploadingDecks }, { payload }) => {
      uploadingDecks.push({ ...payload, progress: 0 })
    })
    .addCase(uploadDeckProgressChangedAction, ({ uploadingDecks }, { payload: { jobId, progress } }) => {
      for (const upload of uploadingDecks) if (upload.jobId === jobId) upload.progress = progress
    })
    .addCase(uploadDeckFailedAction, ({ uploadingDecks }, { payload: { jobId, ...failure } }) => {
      for (const upload of uploadingDecks) if (upload.jobId === jobId) upload.failure = failure
    })
    .addCase(uploadDeckCancelSucceededAction, (state, { payload: jobId }) => {
      state.uploadingDecks = state.uploadingDecks.filter(upload => upload.jobId !== jobId)
    })
    .addCase(uploadDeckFinishedAction, (state, { payload: { decksData, jobId } }) => {
      const before = current(state)
      const next = {
        ...addDecksData(before, decksData),
        uploadingDecks: before.uploadingDecks.filter(upload => upload.jobId !== jobId),
      }
      const [deck] = decksData.decks
      if (!deck) return next
      const upload = before.uploadingDecks.find(uploading => uploading.jobId === jobId)
      const folderId = deck.folderId ?? upload?.folderId
      const job = { deckId: deck.id, state: DeckState.processing, ...(folderId && { folderId }) }
      return { ...next, pollingDeckStates: putPollingState(next.pollingDeckStates, job) }
    })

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
