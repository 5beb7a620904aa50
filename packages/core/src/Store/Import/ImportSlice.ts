import { createReducer } from '@reduxjs/toolkit'
import {
  uploadDeckCancelSucceededAction,
  uploadDeckFailedAction,
  uploadDeckFinishedAction,
  uploadDeckProgressChangedAction,
  uploadDeckStartedAction,
} from './ImportActions'
import type { UploadingDeck } from './UploadingDeck'

type ImportState = { uploadingDecks: UploadingDeck[] }

const removeUpload = (state: ImportState, jobId: UploadingDeck['jobId']) => {
  state.uploadingDecks = state.uploadingDecks.filter(upload => upload.jobId !== jobId)
}

export const importReducer = createReducer<ImportState>({ uploadingDecks: [] }, builder => {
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
    .addCase(uploadDeckCancelSucceededAction, (state, { payload: jobId }) => removeUpload(state, jobId))
    .addCase(uploadDeckFinishedAction, (state, { payload: { jobId } }) => removeUpload(state, jobId))
})
