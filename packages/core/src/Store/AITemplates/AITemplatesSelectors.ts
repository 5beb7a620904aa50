import type { AppState } from '../AppState'

export const selectAITemplates = (state: AppState) => state.aiTemplates.aiTemplates

/** Then the service can't do tasks that people write, and says so of each. */
export const selectIsModelMissing = (state: AppState) =>
  selectAITemplates(state).some(({ needsModel }) => needsModel)
