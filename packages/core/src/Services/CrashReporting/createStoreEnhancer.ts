import type { Action, StoreEnhancer } from '@reduxjs/toolkit'
import type { CrashReporter } from './CrashReporter'
import { outline } from './outline'

const describeAction = (action: Action) =>
  'payload' in action ? { payload: outline(action.payload) } : undefined

/** Adds a breadcrumb for each action, and an outline of the state to reports. */
export const createStoreEnhancer =
  (reporter: CrashReporter): StoreEnhancer =>
  createStore =>
  (reducer, preloadedState) => {
    const store = createStore(reducer, preloadedState)
    // Kept here, since reducers report errors too, and the store's state cannot be read while they run.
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
