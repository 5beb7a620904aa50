import { setFullCardPresetPreviewVisibleAction } from '@core/Store/CardPresets/CardPresetsSlice'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'

export function useFullCardPresetPreview() {
  const dispatch = useAppDispatch()
  return {
    openFullCardPresetPreview: () => dispatch(setFullCardPresetPreviewVisibleAction(true)),
    hideFullCardPresetPreview: () => dispatch(setFullCardPresetPreviewVisibleAction(false)),
  }
}
