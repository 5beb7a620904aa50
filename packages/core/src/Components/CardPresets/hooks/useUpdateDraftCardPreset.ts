import type { CardPreset, CardPresetField } from '@core/Store/CardPresets/CardPreset'
import { selectDraftCardPresetField } from '@core/Store/CardPresets/CardPresetsSelectors'
import { updateDraftCardPresetAction } from '@core/Store/CardPresets/CardPresetsSlice'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { useCallback } from 'react'

export function useUpdateDraftCardPreset<Field extends CardPresetField>(field: Field) {
  const dispatch = useAppDispatch()
  const value = useAppSelector(state => selectDraftCardPresetField(state, field))
  const updateValue = useCallback(
    (newValue: CardPreset[Field]) => dispatch(updateDraftCardPresetAction({ data: { [field]: newValue } })),
    [dispatch, field],
  )
  return { value, updateValue }
}
