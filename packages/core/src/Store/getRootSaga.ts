import { LogError } from '@core/Services/CrashReporting/Log'
import type { Task } from 'redux-saga'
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

/** Keeps every feature's coroutine running, and starts them afresh after each sign-out. */
export function getRootSaga(purge: () => Promise<unknown>, sagas = FEATURE_SAGAS) {
  return function* rootSaga() {
    while (true) {
      const tasks: Task[] = []
      // One by one: `all` would wait for coroutines that never end.
      for (const saga of sagas) tasks.push(yield* forkWithCatch(saga))
      yield* take(logOutSucceededAction)
      // Nothing waits for the purge: a sign-in that comes meanwhile must meet the fresh coroutines.
      yield* fork(purgeSafely, purge)
      yield* cancel(tasks)
    }
  }
}
