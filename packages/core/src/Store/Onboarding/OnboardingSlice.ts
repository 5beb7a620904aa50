import { createSlice, type PayloadAction } from '@reduxjs/toolkit'
import type { CreateUserOnSplashScreenStatus } from './OnboardingActions'

type OnboardingState = {
  isFetchingStatus: boolean
  isComplete?: boolean
  createUserOnSplashScreenStatus: CreateUserOnSplashScreenStatus
}

export const ONBOARDING_INITIAL_STATE: OnboardingState = {
  isFetchingStatus: true,
  createUserOnSplashScreenStatus: 'pending',
}

const slice = createSlice({
  name: 'onboarding',
  initialState: ONBOARDING_INITIAL_STATE,
  reducers: {
    fetchOnboardingStatusSucceeded(state, { payload }: PayloadAction<{ isComplete: boolean }>) {
      state.isComplete = payload.isComplete
      state.isFetchingStatus = false
    },
    setOnboardingCompleteSucceeded(state) {
      state.isComplete = true
    },
    setCreateUserOnSplashScreenStatus(
      state,
      { payload }: PayloadAction<{ status: CreateUserOnSplashScreenStatus }>,
    ) {
      state.createUserOnSplashScreenStatus = payload.status
    },
  },
})

export const {
  fetchOnboardingStatusSucceeded: fetchOnboardingStatusSucceededAction,
  setOnboardingCompleteSucceeded: setOnboardingCompleteSucceededAction,
  setCreateUserOnSplashScreenStatus: setCreateUserOnSplashScreenStatusAction,
} = slice.actions
export const onboardingReducer = slice.reducer
