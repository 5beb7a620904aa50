import { LogError } from '@core/Services/CrashReporting/Log'
import { all, call, cancel, take } from 'typed-redux-saga'
import { logOutSucceededAction } from './Auth/AuthActions'
import { FEATURE_SAGAS } from './sagas'
import { forkWithCatch } from './Utils/forkWithCatch'

/** Keeps every feature's coroutine running, and starts them afresh after each sign-out. */
export function getRootSaga(purge: () => Promise<unknown>) {
  return function* rootSaga() {
    while (true) {
      const tasks = yield* all(FEATURE_SAGAS.map(saga => forkWithCatch(saga)))
      yield* take(logOutSucceededAction)
      try {
        yield* call(purge)
      } catch (error) {
        // What is left on the device is overwritten by the next user's; the features must go on.
        LogError(error, { prefix: 'Purge' })
      }
      yield* cancel(tasks)
    }
  }
}
