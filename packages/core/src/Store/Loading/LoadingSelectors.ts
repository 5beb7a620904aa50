import type { AppState } from '../AppState'

export const selectIsLoading = (state: AppState) => state.loading.loading > 0
