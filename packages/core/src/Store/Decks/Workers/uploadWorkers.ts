import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { put, take } from 'typed-redux-saga'
import {
  type retryDeckUploadAction,
  uploadDeckAction,
  type uploadDeckCancelAction,
  uploadDeckCancelSucceededAction,
} from '../DecksActions'
import { getDeckUploads, UPLOAD_DECK_CHANNEL } from '../DeckUploads'
import type { UploadingDeck } from '../UploadingDeck'

export function* uploadDeckWorker(action: ReturnType<typeof uploadDeckAction>) {
  yield* getDeckUploads().performUploadDeck(action, UPLOAD_DECK_CHANNEL)
}

function* removeUpload(jobId: UploadingDeck['jobId']) {
  getDeckUploads().performCancelUploadDeck(jobId)
  yield* put(uploadDeckCancelSucceededAction(jobId))
}

export function* cancelUploadDeckWorker({ payload: jobId }: ReturnType<typeof uploadDeckCancelAction>) {
  AppAnalytics.getInstance().logEvent('deck_uploading_cancelled_v2')
  yield* removeUpload(jobId)
}

export function* retryUploadDeckWorker({ payload }: ReturnType<typeof retryDeckUploadAction>) {
  const { jobId, ...upload } = payload
  AppAnalytics.getInstance().logEvent('deck_uploading_retry_v2')
  yield* removeUpload(jobId)
  yield* put(uploadDeckAction(upload))
}

export function* watchUploadDeckChannel() {
  while (true) yield* put(yield* take(UPLOAD_DECK_CHANNEL))
}
