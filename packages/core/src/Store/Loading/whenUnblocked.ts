import type { Store } from '@reduxjs/toolkit'
import type { AppState } from '../AppState'
import { selectIsLoading } from './LoadingSelectors'

/** Runs a step when no operation blocks the screen: at once, as a rule. The keyboard reaches what stands beneath. */
export function whenUnblocked(store: Pick<Store<AppState>, 'getState' | 'subscribe'>, step: () => void) {
  if (!selectIsLoading(store.getState())) return step()
  const unsubscribe = store.subscribe(() => {
    if (selectIsLoading(store.getState())) return
    unsubscribe()
    // The operation still has its result to give.
    setTimeout(step)
  })
}
