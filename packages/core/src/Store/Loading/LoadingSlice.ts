import { IS_NATIVE, IS_WEB } from '@core/Platform/Flags'
import { createSlice, type PayloadAction } from '@reduxjs/toolkit'

/** The platforms on which an operation blocks the screen. By default all. */
type LoadingPlatforms = ('mobile' | 'web')[] | undefined

export function shouldPerformAction(platforms: LoadingPlatforms): boolean {
  if (!platforms) return true
  return (IS_NATIVE && platforms.includes('mobile')) || (IS_WEB && platforms.includes('web'))
}

/** Counts the operations that block the screen with the global spinner. */
const slice = createSlice({
  name: 'loading',
  initialState: { loading: 0 },
  reducers: {
    loadingStarted(state, { payload }: PayloadAction<LoadingPlatforms>) {
      if (shouldPerformAction(payload)) state.loading += 1
    },
    loadingFinished(state, { payload }: PayloadAction<LoadingPlatforms>) {
      // A sign-out resets the count before it cancels the operations, which then still end.
      if (shouldPerformAction(payload)) state.loading = Math.max(0, state.loading - 1)
    },
  },
})

export const { loadingStarted: loadingStartedAction, loadingFinished: loadingFinishedAction } = slice.actions
export const loadingReducer = slice.reducer
