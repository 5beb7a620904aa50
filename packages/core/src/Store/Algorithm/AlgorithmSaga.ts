import { callAPI, callAPIWithQueue } from '@core/API/callAPI'
import { deckCardsChangedAction } from '@core/Store/Decks/DeckEvents'
import { DECKS_QUEUE } from '@core/Store/Decks/DecksQueue'
import { put, takeEvery } from 'typed-redux-saga'
import {
  getAlgorithmSettingsAction,
  getAlgorithmSettingsFailedAction,
  getAlgorithmSettingsSucceededAction,
  updateAlgorithmSettingsAction,
  updateAlgorithmSettingsFailedAction,
  updateAlgorithmSettingsSucceededAction,
} from './AlgorithmActions'
import { AlgorithmAPI } from './AlgorithmAPI'

function* getAlgorithmSettingsWorker({
  payload: { deckId, onComplete },
}: ReturnType<typeof getAlgorithmSettingsAction>) {
  const { response, error } = yield* callAPI(AlgorithmAPI.getAlgorithmSettings, deckId)
  yield* put(response ? getAlgorithmSettingsSucceededAction() : getAlgorithmSettingsFailedAction())
  onComplete(response ? { data: response.data } : { error })
}

function* updateAlgorithmSettingsWorker({
  payload: { deckId, algorithmSettings, onComplete },
}: ReturnType<typeof updateAlgorithmSettingsAction>) {
  const { response, error } = yield* callAPIWithQueue(
    AlgorithmAPI.updateAlgorithmSettings,
    DECKS_QUEUE,
    deckId,
    algorithmSettings,
  )
  if (error) {
    yield* put(updateAlgorithmSettingsFailedAction())
  } else {
    yield* put(updateAlgorithmSettingsSucceededAction({ deckId, algorithmSettings }))
    // Preloaded and downloaded cards still have the dates of the old settings.
    yield* put(deckCardsChangedAction({ deckId, isEveryCardAffected: true }))
  }
  onComplete(response ? { data: response.data } : { error })
}

export function* AlgorithmSaga() {
  yield* takeEvery(getAlgorithmSettingsAction, getAlgorithmSettingsWorker)
  yield* takeEvery(updateAlgorithmSettingsAction, updateAlgorithmSettingsWorker)
}
