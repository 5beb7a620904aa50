import type { AppState } from '../AppState'

export const selectAITemplates = (state: AppState) => state.aiTemplates.aiTemplates
