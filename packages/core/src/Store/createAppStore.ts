import { SentryAdapter } from '@core/Services/CrashReporting/SentryAdapter'
import { configureStore } from '@reduxjs/toolkit'
import { persistStore } from 'redux-persist'
import createSagaMiddleware from 'redux-saga'
import { connectAPI } from './connectAPI'
import { createRootReducer } from './createRootReducer'
import { getRootSaga } from './getRootSaga'
import { FEATURE_MIDDLEWARES } from './middlewares'

/** Milliseconds that the check for mutations may take without a warning. Only development builds have this check. */
const IMMUTABILITY_WARNING = 128

/** Creates the store with its persistence and starts its sagas. */
export function createAppStore() {
  const sagaMiddleware = createSagaMiddleware()
  const store = configureStore({
    reducer: createRootReducer(),
    middleware: getDefaultMiddleware =>
      getDefaultMiddleware({
        // Actions contain callbacks.
        serializableCheck: false,
        immutableCheck: { warnAfter: IMMUTABILITY_WARNING },
      }).concat(sagaMiddleware, ...FEATURE_MIDDLEWARES),
    enhancers: getDefaultEnhancers => getDefaultEnhancers().concat(SentryAdapter.createStoreEnhancer()),
  })
  connectAPI(store)
  const persistor = persistStore(store)
  const rootTask = sagaMiddleware.run(getRootSaga(() => persistor.purge()))
  return { store, persistor, rootTask }
}
