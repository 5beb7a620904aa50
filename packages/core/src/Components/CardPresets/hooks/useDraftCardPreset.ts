import { selectDraftCardPreset } from '@core/Store/CardPresets/CardPresetsSelectors'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { useThemedCardPreset } from './useThemedCardPreset'

export const useDraftCardPreset = () => useThemedCardPreset(useAppSelector(selectDraftCardPreset))
