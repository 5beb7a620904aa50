import type { AppState } from '../AppState'

export const selectCardPresetsMap = (state: AppState) => state.cardPresets.cardPresetsMap
