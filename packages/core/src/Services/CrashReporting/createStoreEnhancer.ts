import { isRecord } from '@core/Models/isRecord'
import type { Action, StoreEnhancer } from '@reduxjs/toolkit'
import type { CrashReporter } from './CrashReporter'

/** Payloads of these features hold passwords and tokens. */
const SECRET_ACTIONS = /^(auth|admin)\//

function describeAction(action: Action) {
  if (!('payload' in action) || SECRET_ACTIONS.test(action.type)) return undefined
  return { payload: action.payload }
}

function withoutSecrets(state: unknown) {
  if (!isRecord(state) || !isRecord(state.auth)) return state
  const { token: _token, ...auth } = state.auth
  return { ...state, auth }
}

/** Leaves a breadcrumb for each action, and lets reports carry the state they happened in. */
export const createStoreEnhancer =
  (reporter: CrashReporter): StoreEnhancer =>
  createStore =>
  (reducer, preloadedState) => {
    const store = createStore(reducer, preloadedState)
    // Reducers report errors too, and a store refuses to show its state while they run.
    let state: unknown = store.getState()
    reporter.setStateSource(() => withoutSecrets(state))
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
