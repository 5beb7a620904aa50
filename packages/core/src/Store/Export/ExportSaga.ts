import { callAPI } from '@core/API/callAPI'
import { toResult } from '@core/Store/Utils/toResult'
import { put, takeEvery } from 'typed-redux-saga'
import {
  exportDeckAsCsvAction,
  exportDeckAsCsvFailedAction,
  exportDeckAsCsvSucceededAction,
  exportDeckAsOFCAction,
  exportDeckAsOFCFailedAction,
  exportDeckAsOFCSucceededAction,
  getExportDeckStatusAction,
  getExportDeckStatusFailedAction,
  getExportDeckStatusSucceededAction,
} from './ExportActions'
import { ExportAPI } from './ExportAPI'

function* exportDeckAsOFCActionWorker({
  payload: { deckId, email, shouldIncludeProgress, onComplete },
}: ReturnType<typeof exportDeckAsOFCAction>) {
  const { error } = yield* callAPI(ExportAPI.exportDeckAsOFC, deckId, email, shouldIncludeProgress)
  yield* put(error ? exportDeckAsOFCFailedAction() : exportDeckAsOFCSucceededAction())
  onComplete(error)
}

function* getExportDeckStatusWorker({
  payload: { deckId, onComplete },
}: ReturnType<typeof getExportDeckStatusAction>) {
  const { error } = yield* callAPI(ExportAPI.getExportDeckStatus, deckId)
  yield* put(error ? getExportDeckStatusFailedAction() : getExportDeckStatusSucceededAction())
  onComplete(error)
}

/** The file behind the answer's address is the caller's to download. */
function* exportDeckAsCsvWorker({
  payload: { deckId, onComplete },
}: ReturnType<typeof exportDeckAsCsvAction>) {
  const result = yield* callAPI(ExportAPI.exportDeckAsCsv, deckId)
  yield* put(result.error ? exportDeckAsCsvFailedAction() : exportDeckAsCsvSucceededAction())
  onComplete(toResult(result, file => file))
}

export function* ExportSaga() {
  yield* takeEvery(exportDeckAsOFCAction, exportDeckAsOFCActionWorker)
  yield* takeEvery(getExportDeckStatusAction, getExportDeckStatusWorker)
  yield* takeEvery(exportDeckAsCsvAction, exportDeckAsCsvWorker)
}
