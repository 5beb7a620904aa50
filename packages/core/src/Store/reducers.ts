import { authReducer } from './Auth/AuthSlice'
import { internetReducer } from './Internet/InternetSlice'
import { loadingReducer } from './Loading/LoadingSlice'
import { uiReducer } from './UI/UISlice'

/**
 * The slices of the store. A feature joins with a line here, one in `sagas.ts` for its coroutine, and
 * `persistSlice` around its reducer when some of its fields outlast the run.
 */
export const ALL_REDUCERS = {
  internet: internetReducer,
  loading: loadingReducer,
  auth: authReducer,
  ui: uiReducer,
}
