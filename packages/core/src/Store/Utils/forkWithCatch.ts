import { LogError } from '@core/Services/CrashReporting/Log'
import { call, delay, fork } from 'typed-redux-saga'

/** A coroutine that failed sooner than this would fail at once again and hang the app. */
const QUICK_FAILURE = 1000

function* restartOnFailure(coroutine: () => Generator) {
  while (true) {
    const startedAt = Date.now()
    try {
      yield* call(coroutine)
      return
    } catch (error) {
      LogError(error)
      if (Date.now() - startedAt < QUICK_FAILURE) yield* delay(QUICK_FAILURE)
    }
  }
}

/** Starts a long-lived coroutine that starts again when it, or one of its workers, fails. */
export function forkWithCatch(coroutine: () => Generator) {
  return fork(restartOnFailure, coroutine)
}
