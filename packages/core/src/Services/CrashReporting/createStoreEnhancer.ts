import type { Action, StoreEnhancer } from '@reduxjs/toolkit'
import type { CrashReporter } from './CrashReporter'
import { outline } from './outline'

const describeAction = (action: Action) =>
  'payload' in action ? { payload: outline(action.payload) } : undefined

/** Leaves a breadcrumb for each action, and lets reports carry an outline of the state they happened in. */
export const createStoreEnhancer =
  (reporter: CrashReporter): StoreEnhancer =>
  createStore =>
  (reducer, preloadedState) => {
    const store = createStore(reducer, preloadedState)
    // Reducers report errors too, and a store refuses to show its state while they run.
    let state: unknown = store.getState()
    reporter.setStateSource(() => outline(state))
    return {
      ...store,
      dispatch: action => {
        reporter.addBreadcrumb({
          category: 'store.action',
          message: action.type,
          level: 'info',
          data: describeAction(action),
        })
        const result = store.dispatch(action)
        state = store.getState()
        return result
      },
    }
  }
