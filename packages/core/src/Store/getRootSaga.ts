import { LogError } from '@core/Services/CrashReporting/Log'
import { createAction } from '@reduxjs/toolkit'
import { call, cancel, fork, take } from 'typed-redux-saga'
import { logOutSucceededAction } from './Auth/AuthActions'
import { FEATURE_SAGAS } from './sagas'
import { forkWithCatch } from './Utils/forkWithCatch'

/** What a failed purge leaves on the device is overwritten by the next user's: the features go on. */
function* purgeSafely(purge: () => Promise<unknown>) {
  try {
    yield* call(purge)
  } catch (error) {
    LogError(error, { prefix: 'Purge' })
  }
}

/** One long-lived coroutine for each feature, by the feature's name. */
type Sagas = Readonly<Record<string, () => Generator>>

/** Features whose code is loaded later. One that runs already goes on: no work is lost when it is added again. */
export const addSagasAction = createAction<Sagas>('store/addSagas')

/** Keeps every feature's coroutine running, and starts them afresh after each sign-out. */
export function getRootSaga(purge: () => Promise<unknown>, initialSagas: Sagas = FEATURE_SAGAS) {
  const sagas = new Map(Object.entries(initialSagas))

  // One by one: `all` would wait for coroutines that never end.
  function* runFeatures() {
    for (const saga of sagas.values()) yield* forkWithCatch(saga)
    while (true) {
      const { payload } = yield* take(addSagasAction)
      for (const [name, saga] of Object.entries(payload)) {
        if (sagas.has(name)) continue
        sagas.set(name, saga)
        yield* forkWithCatch(saga)
      }
    }
  }

  return function* rootSaga() {
    while (true) {
      const features = yield* fork(runFeatures)
      yield* take(logOutSucceededAction)
      // Nothing waits for the purge: a sign-in that comes meanwhile must meet the fresh coroutines.
      yield* fork(purgeSafely, purge)
      yield* cancel(features)
    }
  }
}
