import { callAPI } from '@core/API/callAPI'
import { put, takeEvery } from 'typed-redux-saga'
import {
  getImagesByQueryAction,
  getImagesByQueryFailedAction,
  getImagesByQuerySucceededAction,
} from './PictureSearchActions'
import { PictureSearchAPI } from './PictureSearchAPI'

function* getImagesByQueryWorker({
  payload: { query, onComplete },
}: ReturnType<typeof getImagesByQueryAction>) {
  const { response, error } = yield* callAPI(PictureSearchAPI.getImagesByQuery, query)
  yield* put(response ? getImagesByQuerySucceededAction() : getImagesByQueryFailedAction())
  onComplete(response ? { data: response.data.images } : { error })
}

export function* PictureSearchSaga() {
  yield* takeEvery(getImagesByQueryAction, getImagesByQueryWorker)
}
