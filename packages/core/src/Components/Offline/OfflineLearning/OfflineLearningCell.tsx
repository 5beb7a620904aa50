import { SwitchCell } from '@core/Components/Common/Cell/SwitchCell'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import { NoInternetIcon } from '@core/DesignSystem/Icons/ControlGlyphs'
import { SmallBadge } from '@core/DesignSystem/SmallBadge/SmallBadge'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { Deck } from '@core/Models/Deck'
import { AlgorithmType } from '@core/Models/DeckEnums'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { updateDeckAction } from '@core/Store/Decks/DecksActions'
import { addToPullingDecksAction } from '@core/Store/Offline/OfflineSlice'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { useRequest } from '@core/Store/Utils/useRequest'
import { useState } from 'react'

/** Keeps the deck's cards of the day on the device, or no longer. */
export function OfflineLearningCell({ deck }: { deck: Deck }) {
  const dispatch = useAppDispatch()
  const [updateDeck] = useRequest(updateDeckAction)
  const [isEnabled, setIsEnabled] = useState(deck.offlineModeEnabled)

  const change = (value: boolean) => {
    setIsEnabled(value)
    const params = { offline_mode_enabled: value }
    updateDeck(
      { deckId: deck.id, params },
      {
        onSuccess: () => {
          if (value) dispatch(addToPullingDecksAction({ id: deck.id, force: true }))
          AppAnalytics.getInstance().logEvent('deck_settings_offline_changed', {
            option: value ? 'on' : 'off',
          })
        },
        onFailure: error => {
          setIsEnabled(!value)
          Alert.showError(error)
        },
      },
    )
  }
  return (
    <SwitchCell
      size="small"
      title={CoreI18n.t('DeckInfo_Settings_DeckSection_OfflineMode')}
      icon={NoInternetIcon}
      badge={<SmallBadge label="Beta" />}
      accessibilityLabel="deck_settings_offline_mode_switch_cell"
      isDisabled={deck.algorithmType !== AlgorithmType.spacedRepetition}
      value={isEnabled}
      onValueChange={change}
    />
  )
}
