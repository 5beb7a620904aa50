import type { AppState } from '../AppState'

export const selectIsInternetConnected = (state: AppState) => state.internet.isInternetConnected
