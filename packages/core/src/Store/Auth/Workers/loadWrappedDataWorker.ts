import { callAPI } from '@core/API/callAPI'
import { put } from 'typed-redux-saga'
import { loadWrappedDataFailedAction, loadWrappedDataSucceededAction } from '../AuthActions'
import { AuthAPI } from '../AuthAPI'

export function* loadWrappedDataWorker() {
  const { response } = yield* callAPI(AuthAPI.getWrapped24)
  yield* put(
    response ? loadWrappedDataSucceededAction({ wrappedData: response.data }) : loadWrappedDataFailedAction(),
  )
}
