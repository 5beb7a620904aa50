import type { AppState } from '../AppState'
import { CARD_PRESET_DEFAULT_VALUES, type CardPresetField } from './CardPreset'

export const selectCardPresetIds = (state: AppState) => state.cardPresets.cardPresetIds
export const selectCardPresetsMap = (state: AppState) => state.cardPresets.cardPresetsMap
export const selectCurrentCardPresetId = (state: AppState) => state.cardPresets.currentCardPresetId
export const selectDraftCardPreset = (state: AppState) => state.cardPresets.draftCardPreset
export const selectDraftCardPresetId = (state: AppState) => state.cardPresets.draftCardPresetId
export const selectHasChangedDraftCardPreset = (state: AppState) =>
  state.cardPresets.hasChangedDraftCardPreset
export const selectIsFullCardPresetPreviewVisible = (state: AppState) =>
  state.cardPresets.isFullCardPresetPreviewVisible

export const selectDraftCardPresetField = <Field extends CardPresetField>(state: AppState, field: Field) =>
  state.cardPresets.draftCardPreset[field] ?? CARD_PRESET_DEFAULT_VALUES[field]
