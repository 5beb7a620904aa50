import type { AppState } from '../AppState'

export const selectImportNudgeVisible = (state: AppState) => state.ui.importNudgeVisible
