import { useGetScreenDimensionType } from '@core/DesignSystem/Hooks/useGetScreenDimensionType'
import { useMount } from '@core/DesignSystem/Hooks/useMount'
import { getCardPresetsAction } from '@core/Store/CardPresets/CardPresetsSlice'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'

export function useLoadCardPresets() {
  const dispatch = useAppDispatch()
  const screenDimensionType = useGetScreenDimensionType()
  useMount(() => {
    dispatch(getCardPresetsAction(screenDimensionType))
  })
}
