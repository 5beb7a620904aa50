import { combineReducers, isAnyOf, type UnknownAction } from '@reduxjs/toolkit'
import { persistReducer } from 'redux-persist'
import autoMergeLevel2 from 'redux-persist/es/stateReconciler/autoMergeLevel2'
import type { AppState } from './AppState'
import {
  continueWithAppleSucceededAction,
  continueWithGoogleSucceededAction,
  logInGuestSucceededAction,
  logOutSucceededAction,
  restoreUserSucceededAction,
  saveTokenSucceededAction,
  signInEmailSucceededAction,
  signUpEmailSucceededAction,
} from './Auth/AuthActions'
import { createPersistConfig } from './Persistence/createPersistConfig'
import { removeMember } from './Persistence/removeMember'
import { ALL_REDUCERS } from './reducers'

const combinedReducer = combineReducers(ALL_REDUCERS)

type SliceName = keyof AppState

const SLICES = Object.keys(ALL_REDUCERS) as SliceName[]

/** Belong to the account: whoever signs in sees their own. */
const EMPTIED_AT_SIGN_IN: string[] = ['activity', 'decks', 'folders']
/** Outlast the account. */
const KEPT_AT_SIGN_OUT: string[] = ['onboarding']
/** Describe the device or the session under way, not the user before. */
const KEPT_FOR_ANOTHER_USER: string[] = ['auth', 'loading', 'onboarding', 'internet', 'offline', 'debug']

const checkIsSignIn = isAnyOf(
  logInGuestSucceededAction,
  signInEmailSucceededAction,
  signUpEmailSucceededAction,
  continueWithAppleSucceededAction,
  continueWithGoogleSucceededAction,
  restoreUserSucceededAction,
)

/** Slices at their initial states. Their persistence records stay, or nothing would be stored until the next start. */
function resetSlices(state: AppState, checkIsReset: (slice: SliceName) => boolean): AppState {
  const initial = combinedReducer(undefined, { type: 'reset' })
  const entries = SLICES.map(slice => {
    if (!checkIsReset(slice)) return [slice, state[slice]]
    const { _persist } = state[slice] as { _persist?: unknown }
    return [slice, _persist ? { ...initial[slice], _persist } : initial[slice]]
  })
  return { ...state, ...Object.fromEntries(entries) }
}

function checkIsAnotherUser(before: AppState, after: AppState): boolean {
  const previousId = before.auth.user?.id
  return previousId !== undefined && after.auth.user !== undefined && after.auth.user.id !== previousId
}

/** All slices, with what a sign-in and a sign-out empty. */
export function APP_REDUCER(state: AppState | undefined, action: UnknownAction): AppState {
  if (!state) return combinedReducer(state, action)
  if (checkIsSignIn(action)) {
    return combinedReducer(
      resetSlices(state, slice => EMPTIED_AT_SIGN_IN.includes(slice)),
      action,
    )
  }
  if (logOutSucceededAction.match(action)) {
    return combinedReducer(
      resetSlices(state, slice => !KEPT_AT_SIGN_OUT.includes(slice)),
      action,
    )
  }
  const next = combinedReducer(state, action)
  if (saveTokenSucceededAction.match(action) && checkIsAnotherUser(state, next)) {
    return resetSlices(next, slice => !KEPT_FOR_ANOTHER_USER.includes(slice))
  }
  return next
}

export const CURRENT_STORE_VERSION = 4

const MIGRATIONS = { 4: removeMember('library') }

const ROOT_PERSIST_CONFIG = {
  ...createPersistConfig('root', CURRENT_STORE_VERSION, ['admin', 'helpCenter', 'debug', 'rte'], MIGRATIONS),
  stateReconciler: autoMergeLevel2<AppState>,
}

export const PERSISTED_REDUCER = persistReducer<AppState, UnknownAction>(ROOT_PERSIST_CONFIG, APP_REDUCER)
