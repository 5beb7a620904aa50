import type { DecksData } from '@core/Models/Deck'
import { createAction } from '@reduxjs/toolkit'
import type { UploadDeckFailReason, UploadingDeck } from './UploadingDeck'

export const uploadDeckAction =
  createAction<Pick<UploadingDeck, 'file' | 'folderId' | 'location'>>('decks/uploadDeck')
export const retryDeckUploadAction =
  createAction<Pick<UploadingDeck, 'jobId' | 'file' | 'folderId' | 'location'>>('decks/retryUploadDeck')
export const uploadDeckCancelAction = createAction<UploadingDeck['jobId']>('decks/uploadDeckCancel')

export const uploadDeckStartedAction =
  createAction<Omit<UploadingDeck, 'progress' | 'failure'>>('decks/uploadDeckStarted')
export const uploadDeckProgressChangedAction = createAction<Pick<UploadingDeck, 'progress' | 'jobId'>>(
  'decks/uploadDeckProgressChanged',
)
export const uploadDeckFailedAction = createAction<{
  reason: UploadDeckFailReason
  customMessage?: string
  jobId: UploadingDeck['jobId']
}>('decks/uploadDeckFailed')
export const uploadDeckFinishedAction = createAction<{
  decksData: DecksData
  jobId: UploadingDeck['jobId']
}>('decks/uploadDeckFinished')
export const uploadDeckCancelSucceededAction = createAction<UploadingDeck['jobId']>(
  'decks/uploadDeckCancelSucceeded',
)
