import type { AppState } from '../AppState'

export const selectAITemplates = (state: AppState) => state.aiTemplates.aiTemplates

/** Without a language model the service marks the templates that it cannot apply. */
export const selectIsModelMissing = (state: AppState) =>
  selectAITemplates(state).some(({ needsModel }) => needsModel)
