import { isAPIError } from '@core/API/APIError'
import type { DecksData } from '@core/Models/Deck'
import { DeckState } from '@core/Models/DeckEnums'
import { files } from '@core/Platform/Files'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import type { UnknownAction } from '@reduxjs/toolkit'
import { MAX_UPLOAD_MB_SIZE, MB } from '@rules/limits'
import { buffers, channel } from 'redux-saga'
import { call, put, take, takeEvery } from 'typed-redux-saga'
import {
  addDecksAction,
  addOrUpdatePollingDeckStateAction,
  deleteDeckAction,
  loadLightHierarchyAction,
} from '../Decks/DecksActions'
import { forkWithCatch } from '../Utils/forkWithCatch'
import {
  retryDeckUploadAction,
  uploadDeckAction,
  uploadDeckCancelAction,
  uploadDeckCancelSucceededAction,
  uploadDeckFailedAction,
  uploadDeckFinishedAction,
  uploadDeckProgressChangedAction,
  uploadDeckStartedAction,
} from './ImportActions'
import { type DeckFile, UploadDeckFailReason, type UploadingDeck } from './UploadingDeck'
import { uploadDeckFile } from './uploadDeckFile'

/** Upload progress is reported from outside the sagas. */
const UPLOAD_DECK_CHANNEL = channel<UnknownAction>(buffers.expanding())

const transfers = new Map<UploadingDeck['jobId'], AbortController>()
let lastJobId = 0

async function checkIsTooBig({ uri, size }: DeckFile) {
  if (size !== undefined) return size > MAX_UPLOAD_MB_SIZE * MB
  const info = await files.getInfo(uri)
  return info.exists && info.size > MAX_UPLOAD_MB_SIZE * MB
}

/** The service puts its explanation in the title, other errors in the message. */
const getMessage = (error: unknown) => {
  // Platform messages about a lost connection are not meant for users.
  if (error instanceof TypeError) return undefined
  if (isAPIError(error) && error.title) return error.title
  return error instanceof Error ? error.message : undefined
}

function* performUploadDeck({ payload: { file, folderId, location } }: ReturnType<typeof uploadDeckAction>) {
  AppAnalytics.getInstance().logEvent('deck_uploading_started_v2')
  lastJobId += 1
  const jobId = lastJobId
  const { signal } = startTransfer(jobId)
  const fail = (reason: UploadDeckFailReason, customMessage?: string) =>
    put(uploadDeckFailedAction({ jobId, reason, customMessage }))

  yield* put(uploadDeckStartedAction({ jobId, file, fileName: file.name, folderId, location }))
  try {
    if (yield* call(checkIsTooBig, file)) {
      yield* fail(UploadDeckFailReason.tooBig)
      return
    }
    const onProgress = (percent: number) =>
      UPLOAD_DECK_CHANNEL.put(uploadDeckProgressChangedAction({ jobId, progress: percent / 100 }))
    const { response, error } = yield* call(uploadDeckFile, { file, folderId, signal, onProgress })
    if (response && signal.aborted) yield* discard(response.data)
    else if (response) yield* finish({ jobId, folderId }, response.data)
    else if (!signal.aborted) yield* fail(UploadDeckFailReason.unknown, getMessage(error))
  } catch (error) {
    if (!signal.aborted) yield* fail(UploadDeckFailReason.unknown, getMessage(error))
  } finally {
    // Cancels the uploads of a user who signs out.
    transfers.get(jobId)?.abort()
    transfers.delete(jobId)
  }
}

function startTransfer(jobId: UploadingDeck['jobId']) {
  const transfer = new AbortController()
  transfers.set(jobId, transfer)
  return transfer
}

function* finish({ jobId, folderId }: Pick<UploadingDeck, 'jobId' | 'folderId'>, decksData: DecksData) {
  yield* put(loadLightHierarchyAction())
  yield* put(addDecksAction(decksData))
  const [deck] = decksData.decks
  if (deck) {
    const place = { folderId: deck.folderId ?? folderId }
    yield* put(addOrUpdatePollingDeckStateAction({ deckId: deck.id, state: DeckState.processing, ...place }))
  }
  yield* put(uploadDeckFinishedAction({ decksData, jobId }))
}

/** Deletes the deck if the user cancelled while the service was already importing the file. */
function* discard({ decks: [deck] }: DecksData) {
  if (deck) yield* put(deleteDeckAction({ deckId: deck.id, isSilent: true, onComplete: () => undefined }))
}

function* removeUpload(jobId: UploadingDeck['jobId']) {
  transfers.get(jobId)?.abort()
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
  yield* takeEvery(uploadDeckAction, performUploadDeck)
  yield* takeEvery(uploadDeckCancelAction, cancelUploadDeckWorker)
  yield* takeEvery(retryDeckUploadAction, retryUploadDeckWorker)
  yield* forkWithCatch(watchUploadDeckChannel)
}
