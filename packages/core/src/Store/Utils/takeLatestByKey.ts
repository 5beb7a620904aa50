import type { UnknownAction } from '@reduxjs/toolkit'
import type { Task } from 'redux-saga'
import { cancel, fork, take } from 'typed-redux-saga'

/**
 * Starts a worker for each action, and cancels the running one with the same key. Actions without a key neither cancel
 * nor get cancelled.
 */
export const takeLatestByKey = <Action extends UnknownAction>(
  { match }: { match: (action: unknown) => action is Action },
  getKey: (action: Action) => string | undefined,
  worker: (action: Action) => Generator,
) =>
  fork(function* () {
    const running = new Map<string, Task>()
    while (true) {
      const action = yield* take(match)
      const key = getKey(action)
      const previous = key === undefined ? undefined : running.get(key)
      if (previous) yield* cancel(previous)
      const task = yield* fork(worker, action)
      if (key !== undefined) running.set(key, task)
    }
  })
