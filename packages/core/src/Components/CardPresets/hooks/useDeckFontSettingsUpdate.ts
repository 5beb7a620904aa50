import { useGetScreenDimensionType } from '@core/DesignSystem/Hooks/useGetScreenDimensionType'
import type { DeckId } from '@core/Models/Deck'
import type { FontSettingsEntry } from '@core/Models/FontSettings'
import { CARD_PRESET_DEFAULT_VALUES } from '@core/Store/CardPresets/CardPreset'
import { selectHasChangedDraftCardPreset } from '@core/Store/CardPresets/CardPresetsSelectors'
import { updateDeckAction } from '@core/Store/Decks/DecksActions'
import { useDeckUnwrapped } from '@core/Store/Decks/hooks/useDeckUnwrapped'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { useRequest } from '@core/Store/Utils/useRequest'
import { useDraftCardPreset } from './useDraftCardPreset'

/** Saves the edited text settings for the deck, for the current kind of screen. */
export function useDeckFontSettingsUpdate(deckId: DeckId) {
  const [updateDeck] = useRequest(updateDeckAction)
  const deck = useDeckUnwrapped(deckId)
  const { fontSize, fontAlignment, fontFamily } = useDraftCardPreset()
  const hasChanged = useAppSelector(selectHasChangedDraftCardPreset)
  const screenDimensionType = useGetScreenDimensionType()

  const saveDeckFontSettings = (onSaved: (entry: FontSettingsEntry) => void) => {
    if (!hasChanged) return
    const size = fontSize || CARD_PRESET_DEFAULT_VALUES.fontSize
    const alignment = fontAlignment || CARD_PRESET_DEFAULT_VALUES.fontAlignment
    const entry = { size, alignment, font_family: fontFamily }
    const params = { font_settings: { ...deck.fontSettings, [screenDimensionType]: entry } }
    updateDeck({ deckId, params }, { onSuccess: () => onSaved({ size, fontFamily, alignment }) })
  }
  return { saveDeckFontSettings }
}
