import { selectCardPresetsMap } from '@core/Store/CardPresets/CardPresetsSelectors'
import type { CardPresetId } from '@core/Store/CardPresets/CardPresetsSlice'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { useThemedCardPreset } from './useThemedCardPreset'

/** The card style with this id. Undefined until the styles have loaded. */
export function useCardPreset(id: CardPresetId | undefined) {
  const presets = useAppSelector(selectCardPresetsMap)
  return useThemedCardPreset(id === undefined ? undefined : presets[id])
}
