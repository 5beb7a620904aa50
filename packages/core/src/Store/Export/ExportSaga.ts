import { callAPI } from '@core/API/callAPI'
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

/** The caller downloads the file at the returned address. */
function* exportDeckAsCsvWorker({
  payload: { deckId, onComplete },
}: ReturnType<typeof exportDeckAsCsvAction>) {
  const { response, error } = yield* callAPI(ExportAPI.exportDeckAsCsv, deckId)
  yield* put(response ? exportDeckAsCsvSucceededAction() : exportDeckAsCsvFailedAction())
  onComplete(response ? { data: response.data } : { error })
}

export function* ExportSaga() {
  yield* takeEvery(exportDeckAsOFCAction, exportDeckAsOFCActionWorker)
  yield* takeEvery(getExportDeckStatusAction, getExportDeckStatusWorker)
  yield* takeEvery(exportDeckAsCsvAction, exportDeckAsCsvWorker)
}
