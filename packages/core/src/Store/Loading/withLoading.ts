import { put } from 'typed-redux-saga'
import { loadingFinishedAction, loadingStartedAction } from './LoadingSlice'

/** Shows the global spinner during a step, and hides it even if the step is cancelled. */
export function* withLoading<Result>(
  step: () => Generator<unknown, Result>,
  platforms?: ('mobile' | 'web')[],
): Generator<unknown, Result> {
  yield* put(loadingStartedAction(platforms))
  try {
    return yield* step()
  } finally {
    yield* put(loadingFinishedAction(platforms))
  }
}
