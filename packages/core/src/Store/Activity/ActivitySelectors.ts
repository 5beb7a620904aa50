import type { AppState } from '../AppState'
import { selectUserStreak } from '../Auth/AuthSelectors'

export const selectActivityActiveDays = (state: AppState) => state.activity.activeDays
export const selectActivityLoadedRanges = (state: AppState) => state.activity.loadedRanges
export const selectActivityLoadingRange = (state: AppState) => state.activity.loadingRange
export const selectActivityContentState = (state: AppState) => state.activity.contentState

// The service counts the streak and sends it in the user's token.
export const selectCurrentStreakDuration = (state: AppState) => selectUserStreak(state)?.currentDuration ?? 0
export const selectLongestStreakDuration = (state: AppState) => selectUserStreak(state)?.longestDuration ?? 0
export const selectStreakTotalActiveDays = (state: AppState) => selectUserStreak(state)?.totalActiveDays ?? 0
export const selectStreakTodayCompleted = (state: AppState) =>
  selectUserStreak(state)?.todayCompleted ?? false
export const selectStreakTodayShown = (state: AppState) => selectUserStreak(state)?.todayShown ?? false
export const selectAvailableFreezeCount = (state: AppState) =>
  selectUserStreak(state)?.availableFreezeCount ?? 0
export const selectNextFreezeMinimumStreak = (state: AppState) =>
  selectUserStreak(state)?.nextFreezeMinimumStreak ?? 0
