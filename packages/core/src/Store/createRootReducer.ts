import { combineReducers, isAnyOf, type Reducer, type UnknownAction } from '@reduxjs/toolkit'
import { persistReducer } from 'redux-persist'
import type { AppState } from './AppState'
import {
  anotherUserSignedInAction,
  continueWithAppleSucceededAction,
  continueWithGoogleSucceededAction,
  logInGuestSucceededAction,
  logOutSucceededAction,
  restoreUserSucceededAction,
  signInEmailSucceededAction,
  signUpEmailSucceededAction,
} from './Auth/AuthActions'
import { PERSIST_CONFIGS, ROOT_PERSIST_CONFIG } from './Persistence/persistConfigs'
import { ALL_REDUCERS } from './reducers'

type SliceName = keyof AppState

const SLICES = Object.keys(ALL_REDUCERS) as SliceName[]

const EMPTIED_AT_SIGN_IN: string[] = ['activity', 'decks', 'deckPublishing', 'deckSharing', 'import']
/** The onboarding is not repeated after a sign-out. */
const KEPT_AT_SIGN_OUT: string[] = ['onboarding']
/** These describe the device or the current session, not the previous user. `auth` handles its own fields. */
const KEPT_FOR_ANOTHER_USER: string[] = [
  'auth',
  'loading',
  'onboarding',
  'internet',
  'offline',
  'debug',
  'rte',
]

const checkIsSignIn = isAnyOf(
  logInGuestSucceededAction,
  signInEmailSucceededAction,
  signUpEmailSucceededAction,
  continueWithAppleSucceededAction,
  continueWithGoogleSucceededAction,
  restoreUserSucceededAction,
)

function checkIsEmptiedBy(action: UnknownAction): ((slice: SliceName) => boolean) | undefined {
  if (checkIsSignIn(action)) return slice => EMPTIED_AT_SIGN_IN.includes(slice)
  if (logOutSucceededAction.match(action)) return slice => !KEPT_AT_SIGN_OUT.includes(slice)
  if (anotherUserSignedInAction.match(action)) return slice => !KEPT_FOR_ANOTHER_USER.includes(slice)
  return undefined
}

/** Combines the slices' reducers, with persistence for those that have a configuration. */
function combineSlices(): Reducer<AppState> {
  const reducers = Object.entries<Reducer>(ALL_REDUCERS).map(([name, reducer]) => {
    const config = PERSIST_CONFIGS.find(({ key }) => key === name)
    return [name, config ? persistReducer(config, reducer) : reducer]
  })
  return combineReducers(Object.fromEntries(reducers) as typeof ALL_REDUCERS)
}

/** The reducer of the whole state. Each store needs a new one, since persisted reducers are bound to their store. */
export function createRootReducer() {
  const reduceSlices = combineSlices()

  /**
   * The slice's initial state. Keeps its persistence field, without which it would not be stored until the next start.
   */
  function getEmptied(state: AppState, initial: AppState, slice: SliceName) {
    const current: object = state[slice]
    return '_persist' in current ? { ...initial[slice], _persist: current._persist } : initial[slice]
  }

  function APP_REDUCER(state: AppState | undefined, action: UnknownAction): AppState {
    const checkIsEmptied = checkIsEmptiedBy(action)
    if (!state || !checkIsEmptied) return reduceSlices(state, action)

    const initial = reduceSlices(undefined, { type: 'empty' })
    const emptied = SLICES.filter(checkIsEmptied).map(slice => [slice, getEmptied(state, initial, slice)])
    return reduceSlices({ ...state, ...Object.fromEntries(emptied) }, action)
  }

  return persistReducer<AppState, UnknownAction>(ROOT_PERSIST_CONFIG, APP_REDUCER)
}
