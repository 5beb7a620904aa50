import { callAPI } from '@core/API/callAPI'
import { put } from 'typed-redux-saga'
import type { exportDeckAsCsvAction, exportDeckAsOFCAction, getExportDeckStatusAction } from '../DecksActions'
import { DecksAPI } from '../DecksAPI'
import {
  exportDeckAsCsvFailedAction,
  exportDeckAsCsvSucceededAction,
  exportDeckAsOFCFailedAction,
  exportDeckAsOFCSucceededAction,
  getExportDeckStatusFailedAction,
  getExportDeckStatusSucceededAction,
} from '../DecksOutcomeActions'
import { toResult } from './toResult'

export function* exportDeckAsOFCActionWorker({
  payload: { deckId, email, shouldIncludeProgress, onComplete },
}: ReturnType<typeof exportDeckAsOFCAction>) {
  const { error } = yield* callAPI(DecksAPI.exportDeckAsOFC, deckId, email, shouldIncludeProgress)
  yield* put(error ? exportDeckAsOFCFailedAction() : exportDeckAsOFCSucceededAction())
  onComplete(error)
}

export function* getExportDeckStatusWorker({
  payload: { deckId, onComplete },
}: ReturnType<typeof getExportDeckStatusAction>) {
  const { error } = yield* callAPI(DecksAPI.getExportDeckStatus, deckId)
  yield* put(error ? getExportDeckStatusFailedAction() : getExportDeckStatusSucceededAction())
  onComplete(error)
}

/** The file behind the answer's address is the caller's to download. */
export function* exportDeckAsCsvWorker({
  payload: { deckId, onComplete },
}: ReturnType<typeof exportDeckAsCsvAction>) {
  const result = yield* callAPI(DecksAPI.exportDeckAsCsv, deckId)
  yield* put(result.error ? exportDeckAsCsvFailedAction() : exportDeckAsCsvSucceededAction())
  onComplete(toResult(result, file => file))
}
