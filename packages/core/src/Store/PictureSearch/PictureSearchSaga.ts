import { callAPI } from '@core/API/callAPI'
import { put, takeEvery } from 'typed-redux-saga'
import { toResult } from '../Utils/toResult'
import {
  getImagesByQueryAction,
  getImagesByQueryFailedAction,
  getImagesByQuerySucceededAction,
} from './PictureSearchActions'
import { PictureSearchAPI } from './PictureSearchAPI'

function* getImagesByQueryWorker({
  payload: { query, onComplete },
}: ReturnType<typeof getImagesByQueryAction>) {
  const result = yield* callAPI(PictureSearchAPI.getImagesByQuery, query)
  yield* put(result.error ? getImagesByQueryFailedAction() : getImagesByQuerySucceededAction())
  onComplete(toResult(result, ({ images }) => images))
}

export function* PictureSearchSaga() {
  yield* takeEvery(getImagesByQueryAction, getImagesByQueryWorker)
}
