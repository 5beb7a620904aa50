import { Toast } from '@core/Components/Common/Toast/Toast'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { DeckId } from '@core/Models/Deck'
import type { FontSettingsEntry } from '@core/Models/FontSettings'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import {
  selectCurrentCardPresetId,
  selectDraftCardPresetId,
} from '@core/Store/CardPresets/CardPresetsSelectors'
import { type CardPresetId, setCurrentCardPresetIdAction } from '@core/Store/CardPresets/CardPresetsSlice'
import { updateDeckAction } from '@core/Store/Decks/DecksActions'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { useRequest } from '@core/Store/Utils/useRequest'
import { useDeckFontSettingsUpdate } from './useDeckFontSettingsUpdate'

/** Saves the chosen style for a deck: first its text settings, then its preset if that has changed. */
export function useApplyCardPreset(deckId: DeckId) {
  const dispatch = useAppDispatch()
  const currentId = useAppSelector(selectCurrentCardPresetId)
  const draftId = useAppSelector(selectDraftCardPresetId)
  const { saveDeckFontSettings } = useDeckFontSettingsUpdate(deckId)
  const [updateDeck] = useRequest(updateDeckAction)

  const finish = (id: CardPresetId, fontSettings: FontSettingsEntry) => {
    Toast.show?.({ title: CoreI18n.t('CardStyle_Apply_toast') })
    dispatch(setCurrentCardPresetIdAction({ id, fontSettings }))
  }
  return () =>
    saveDeckFontSettings(fontSettings => {
      if (draftId === undefined) return
      if (draftId === currentId) return finish(draftId, fontSettings)
      AppAnalytics.getInstance().logEvent('apply_card_style', { preset_id: draftId })
      updateDeck(
        { deckId, params: { card_preset_id: draftId } },
        { onSuccess: () => finish(draftId, fontSettings) },
      )
    })
}
