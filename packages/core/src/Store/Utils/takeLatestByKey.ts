import type { ActionCreator, UnknownAction } from '@reduxjs/toolkit'
import type { Task } from 'redux-saga'
import { cancel, fork, take } from 'typed-redux-saga'

type MatchableCreator<Action extends UnknownAction> = ActionCreator<Action> & {
  type: string
  match: (action: unknown) => action is Action
}

/**
 * Each action starts a worker and ends the one that still runs for the same key. An action without a key neither
 * ends nor is ended.
 */
export const takeLatestByKey = <Action extends UnknownAction>(
  creator: MatchableCreator<Action>,
  getKey: (action: Action) => string | undefined,
  worker: (action: Action) => Generator,
) =>
  fork(function* () {
    const running = new Map<string, Task>()
    while (true) {
      const action = yield* take(creator.match)
      const key = getKey(action)
      const previous = key === undefined ? undefined : running.get(key)
      if (previous) yield* cancel(previous)
      const task = yield* fork(worker, action)
      if (key !== undefined) running.set(key, task)
    }
  })
