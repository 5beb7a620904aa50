import { LogError } from '@core/Services/CrashReporting/Log'
import { call, delay, fork } from 'typed-redux-saga'

/** Milliseconds. A saga that fails twice within this time would fail forever and freeze the app. */
const QUICK_FAILURE = 1000

function* restartOnFailure(saga: () => Generator) {
  let hasFailedQuickly = false
  while (true) {
    const startedAt = Date.now()
    try {
      yield* call(saga)
      return
    } catch (error) {
      LogError(error)
      const isQuick = Date.now() - startedAt < QUICK_FAILURE
      if (isQuick && hasFailedQuickly) yield* delay(QUICK_FAILURE)
      hasFailedQuickly = isQuick
    }
  }
}

/** Starts a long-lived saga, and restarts it if it or one of its workers fails. */
export function forkWithCatch(saga: () => Generator) {
  return fork(restartOnFailure, saga)
}
