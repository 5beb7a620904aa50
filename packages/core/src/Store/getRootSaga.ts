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

type Sagas = readonly (() => Generator)[]

/** Features whose code is loaded later. They take the place of those that came this way before. */
export const runSagasAction = createAction<Sagas>('store/runSagas')

// One by one: `all` would wait for coroutines that never end.
function* runAll(sagas: Sagas) {
  for (const saga of sagas) yield* forkWithCatch(saga)
}

/** Keeps every feature's coroutine running, and starts them afresh after each sign-out. */
export function getRootSaga(purge: () => Promise<unknown>, sagas: Sagas = FEATURE_SAGAS) {
  let laterSagas: Sagas = []

  function* runLater() {
    while (true) {
      const features = yield* fork(runAll, laterSagas)
      const { payload } = yield* take(runSagasAction)
      laterSagas = payload
      yield* cancel(features)
    }
  }

  return function* rootSaga() {
    while (true) {
      const features = yield* fork(runAll, sagas)
      const laterFeatures = yield* fork(runLater)
      yield* take(logOutSucceededAction)
      // Nothing waits for the purge: a sign-in that comes meanwhile must meet the fresh coroutines.
      yield* fork(purgeSafely, purge)
      yield* cancel([features, laterFeatures])
    }
  }
}
