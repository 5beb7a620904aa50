import type { SocialAccountProvider, User, UserExperiments } from '@core/Models/User'
import type { WrappedData } from '@core/Models/WrappedData'
import { createReducer } from '@reduxjs/toolkit'
import {
  anotherUserSignedInAction,
  connectSocialProviderSucceededAction,
  disconnectSocialProviderSucceededAction,
  fetchSessionAction,
  fetchSessionFailedAction,
  fetchSessionSucceededAction,
  loadConnectedSocialProvidersAction,
  loadConnectedSocialProvidersFailedAction,
  loadConnectedSocialProvidersSucceededAction,
  loadWrappedDataFailedAction,
  loadWrappedDataSucceededAction,
  logOutSucceededAction,
  saveExperimentsSucceededAction,
  saveTokenSucceededAction,
  updateUserSucceededAction,
  validateTokenFailedAction,
} from './AuthActions'
import { decodeTokenSafely } from './decodeTokenSafely'

export type AuthState = {
  /** True until the stored token has been read. The app's start waits for it. */
  isFetchingSession: boolean
  token?: string
  /** The token's content. The user is signed in if this is set. */
  user?: User
  isNewUser?: boolean
  /** The experiment groups from the latest answer that contained any. The token may contain others. */
  experiments?: UserExperiments
  wrappedData?: WrappedData
  /** Undefined until loaded. */
  connectedSocialProviders?: SocialAccountProvider[]
  /** Set if the linked providers failed to load. */
  socialProvidersFailure?: { error: unknown }
}

export const AUTH_INITIAL_STATE: AuthState = { isFetchingSession: true }

export const authReducer = createReducer(AUTH_INITIAL_STATE, builder =>
  builder
    .addCase(fetchSessionAction, state => {
      state.isFetchingSession = true
    })
    .addCase(fetchSessionSucceededAction, (state, { payload: { token } }) => {
      const user = decodeTokenSafely(token, 'fetchSession')
      return { ...state, isFetchingSession: false, user, token: user && token }
    })
    .addCase(fetchSessionFailedAction, state => {
      state.isFetchingSession = false
    })
    .addCase(saveTokenSucceededAction, (state, { payload: { token, source, isNewUser } }) => {
      const user = decodeTokenSafely(token, 'saveToken', source)
      if (!user) return { ...state, isFetchingSession: false }
      return { ...state, isFetchingSession: false, user, token, isNewUser: isNewUser ?? state.isNewUser }
    })
    .addCase(validateTokenFailedAction, state => {
      delete state.user
      delete state.token
      delete state.experiments
    })
    .addCase(logOutSucceededAction, () => ({ isFetchingSession: false }))
    .addCase(anotherUserSignedInAction, state => {
      // Keeps the experiments, which came with the sign-in. The token is replaced right afterwards.
      delete state.wrappedData
      delete state.connectedSocialProviders
    })
    .addCase(saveExperimentsSucceededAction, (state, { payload }) => {
      state.experiments = payload.experiments
    })
    .addCase(updateUserSucceededAction, (state, { payload }) => {
      state.user = payload.user
    })
    .addCase(loadConnectedSocialProvidersAction, state => {
      delete state.socialProvidersFailure
    })
    .addCase(loadConnectedSocialProvidersFailedAction, (state, { payload }) => {
      state.socialProvidersFailure = payload
    })
    .addCase(loadConnectedSocialProvidersSucceededAction, (state, { payload }) => {
      state.connectedSocialProviders = payload.connectedSocialProviders
    })
    .addCase(connectSocialProviderSucceededAction, (state, { payload: { provider } }) => {
      state.connectedSocialProviders = [...(state.connectedSocialProviders ?? []), provider]
    })
    .addCase(disconnectSocialProviderSucceededAction, (state, { payload: { provider } }) => {
      const connected = state.connectedSocialProviders ?? []
      state.connectedSocialProviders = connected.filter(other => other !== provider)
    })
    .addCase(loadWrappedDataSucceededAction, (state, { payload }) => {
      state.wrappedData = payload.wrappedData
    })
    .addCase(loadWrappedDataFailedAction, state => {
      delete state.wrappedData
    }),
)
