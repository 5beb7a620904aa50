import { callAPI } from '@core/API/callAPI'
import { put } from 'typed-redux-saga'
import {
  type getAlgorithmSettingsAction,
  type getImagesByQueryAction,
  type updateAlgorithmSettingsAction,
  updateAlgorithmSettingsSucceededAction,
} from '../DecksActions'
import { DecksAPI } from '../DecksAPI'
import {
  getAlgorithmSettingsFailedAction,
  getAlgorithmSettingsSucceededAction,
  getImagesByQueryFailedAction,
  getImagesByQuerySucceededAction,
  updateAlgorithmSettingsFailedAction,
} from '../DecksOutcomeActions'
import { toResult } from './toResult'

export function* getAlgorithmSettingsWorker({
  payload: { deckId, onComplete },
}: ReturnType<typeof getAlgorithmSettingsAction>) {
  const result = yield* callAPI(DecksAPI.getAlgorithmSettings, deckId)
  yield* put(result.error ? getAlgorithmSettingsFailedAction() : getAlgorithmSettingsSucceededAction())
  onComplete(toResult(result, settings => settings))
}

export function* updateAlgorithmSettingsWorker({
  payload: { deckId, algorithmSettings, onComplete },
}: ReturnType<typeof updateAlgorithmSettingsAction>) {
  const result = yield* callAPI(DecksAPI.updateAlgorithmSettings, deckId, algorithmSettings)
  yield* put(
    result.error
      ? updateAlgorithmSettingsFailedAction()
      : updateAlgorithmSettingsSucceededAction({ deckId, algorithmSettings }),
  )
  onComplete(toResult(result, settings => settings))
}

export function* getImagesByQueryWorker({
  payload: { query, onComplete },
}: ReturnType<typeof getImagesByQueryAction>) {
  const result = yield* callAPI(DecksAPI.getImagesByQuery, query)
  yield* put(result.error ? getImagesByQueryFailedAction() : getImagesByQuerySucceededAction())
  onComplete(toResult(result, ({ images }) => images))
}
