import { SwitchCell } from '@core/Components/Common/Cell/SwitchCell'
import { useDeckSwitch } from '@core/Components/Deck/Settings/useDeckSwitch'
import { NoInternetIcon } from '@core/DesignSystem/Icons/ControlGlyphs'
import { SmallBadge } from '@core/DesignSystem/SmallBadge/SmallBadge'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { Deck } from '@core/Models/Deck'
import { AlgorithmType } from '@core/Models/DeckEnums'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { addToPullingDecksAction } from '@core/Store/Offline/OfflineSlice'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'

/** Switches whether the deck's due cards are kept on the device. */
export function OfflineLearningCell({ deck }: { deck: Deck }) {
  const dispatch = useAppDispatch()
  const [isEnabled, setIsEnabled] = useDeckSwitch(deck, 'offlineModeEnabled')
  const change = (value: boolean) =>
    setIsEnabled(value, () => {
      if (value) dispatch(addToPullingDecksAction({ id: deck.id, force: true }))
      AppAnalytics.getInstance().logEvent('deck_settings_offline_changed', { option: value ? 'on' : 'off' })
    })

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
