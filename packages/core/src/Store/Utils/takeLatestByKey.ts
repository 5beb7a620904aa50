import type { ActionCreator, UnknownAction } from '@reduxjs/toolkit'
import type { Task } from 'redux-saga'
import { cancel, fork, take } from 'typed-redux-saga'

type MatchableCreator<Action extends UnknownAction> = ActionCreator<Action> & {
  type: string
  match: (action: unknown) => action is Action
}

/**
 * Starts a worker for each action, and cancels the running one with the same key. Actions without a key neither cancel
 * nor get cancelled.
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
