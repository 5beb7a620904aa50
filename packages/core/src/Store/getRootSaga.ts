import { LogError } from '@core/Services/CrashReporting/Log'
import { createAction } from '@reduxjs/toolkit'
import { call, cancel, fork, take } from 'typed-redux-saga'
import { logOutSucceededAction } from './Auth/AuthActions'
import { FEATURE_SAGAS } from './sagas'
import { forkWithCatch } from './Utils/forkWithCatch'

/** Continues after a failed purge: the next user's data overwrites what is left. */
function* purgeSafely(purge: () => Promise<unknown>) {
  try {
    yield* call(purge)
  } catch (error) {
    LogError(error, { prefix: 'Purge' })
  }
}

/** A long-lived saga for each feature, by its name. */
type Sagas = Readonly<Record<string, () => Generator>>

/** Adds features whose code loads later. Those that already run continue undisturbed. */
export const addSagasAction = createAction<Sagas>('store/addSagas')

/** Runs the sagas of all features, and restarts them after each sign-out. */
export function getRootSaga(purge: () => Promise<unknown>, initialSagas: Sagas = FEATURE_SAGAS) {
  const sagas = new Map(Object.entries(initialSagas))

  // Forked one by one, since `all` would wait for sagas that never end.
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
      // In the background, since a sign-in meanwhile needs the new sagas.
      yield* fork(purgeSafely, purge)
      yield* cancel(features)
    }
  }
}
