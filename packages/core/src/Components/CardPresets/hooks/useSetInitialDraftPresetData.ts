import { useGetScreenDimensionType } from '@core/DesignSystem/Hooks/useGetScreenDimensionType'
import { useMount } from '@core/DesignSystem/Hooks/useMount'
import type { DeckId } from '@core/Models/Deck'
import { prepareCurrentCardPresetIdAction } from '@core/Store/CardPresets/CardPresetsSlice'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'

/** Starts editing with the deck's current card style. */
export function useSetInitialDraftPresetData(deckId: DeckId) {
  const dispatch = useAppDispatch()
  const screenDimensionType = useGetScreenDimensionType()
  useMount(() => {
    dispatch(prepareCurrentCardPresetIdAction({ deckId, screenDimensionType }))
  })
}
