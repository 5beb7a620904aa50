import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { put, take, takeEvery } from 'typed-redux-saga'
import { forkWithCatch } from '../Utils/forkWithCatch'
import { getDeckUploads, UPLOAD_DECK_CHANNEL } from './DeckUploads'
import {
  retryDeckUploadAction,
  uploadDeckAction,
  uploadDeckCancelAction,
  uploadDeckCancelSucceededAction,
} from './ImportActions'
import type { UploadingDeck } from './UploadingDeck'

function* uploadDeckWorker(action: ReturnType<typeof uploadDeckAction>) {
  yield* getDeckUploads().performUploadDeck(action, UPLOAD_DECK_CHANNEL)
}

function* removeUpload(jobId: UploadingDeck['jobId']) {
  getDeckUploads().performCancelUploadDeck(jobId)
  yield* put(uploadDeckCancelSucceededAction(jobId))
}

function* cancelUploadDeckWorker({ payload: jobId }: ReturnType<typeof uploadDeckCancelAction>) {
  AppAnalytics.getInstance().logEvent('deck_uploading_cancelled_v2')
  yield* removeUpload(jobId)
}

function* retryUploadDeckWorker({ payload }: ReturnType<typeof retryDeckUploadAction>) {
  const { jobId, ...upload } = payload
  AppAnalytics.getInstance().logEvent('deck_uploading_retry_v2')
  yield* removeUpload(jobId)
  yield* put(uploadDeckAction(upload))
}

function* watchUploadDeckChannel() {
  while (true) yield* put(yield* take(UPLOAD_DECK_CHANNEL))
}

export function* ImportSaga() {
  yield* takeEvery(uploadDeckAction, uploadDeckWorker)
  yield* takeEvery(uploadDeckCancelAction, cancelUploadDeckWorker)
  yield* takeEvery(retryDeckUploadAction, retryUploadDeckWorker)
  yield* forkWithCatch(watchUploadDeckChannel)
}
