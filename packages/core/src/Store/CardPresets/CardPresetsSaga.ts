import { callAPI } from '@core/API/callAPI'
import { put, select, takeEvery } from 'typed-redux-saga'
import { selectDeck } from '../Decks/DecksSelectors'
import { CardPresetsAPI } from './CardPresetsAPI'
import {
  getCardPresetsAction,
  getCardPresetsFailedAction,
  getCardPresetsSuccessAction,
  prepareCurrentCardPresetIdAction,
  setCurrentCardPresetIdAction,
} from './CardPresetsSlice'

function* getCardPresetsWorker({ payload: screenDimensionType }: ReturnType<typeof getCardPresetsAction>) {
  const { response } = yield* callAPI(CardPresetsAPI.getCardPresets)
  yield* put(
    response
      ? getCardPresetsSuccessAction({ data: response.data, screenDimensionType })
      : getCardPresetsFailedAction(),
  )
}

function* prepareCurrentCardPresetIdWorker({
  payload: { deckId, screenDimensionType },
}: ReturnType<typeof prepareCurrentCardPresetIdAction>) {
  const deck = yield* select(selectDeck(deckId))
  if (!deck) return
  const fontSettings = deck.fontSettings?.[screenDimensionType]
  yield* put(setCurrentCardPresetIdAction({ id: deck.cardPresetId, fontSettings }))
}

export function* CardPresetsSaga() {
  yield* takeEvery(getCardPresetsAction, getCardPresetsWorker)
  yield* takeEvery(prepareCurrentCardPresetIdAction, prepareCurrentCardPresetIdWorker)
}
