import { SwitchCell } from '@core/Components/Common/Cell/SwitchCell'
import { ShuffleIcon } from '@core/DesignSystem/Icons/Glyphs'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { Deck } from '@core/Models/Deck'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { useDeckSwitch } from '../useDeckSwitch'

export function ShuffleCardsCell({ deck }: { deck: Deck }) {
  const [isOn, setIsOn] = useDeckSwitch(deck, 'shuffleCardsEnabled')
  const change = (value: boolean) =>
    setIsOn(value, () =>
      AppAnalytics.getInstance().logEvent('Shuffle_cards', { option: value ? 'turned_on' : 'turned_off' }),
    )
  return (
    <SwitchCell
      size="small"
      icon={ShuffleIcon}
      title={CoreI18n.t('DeckInfo_Settings_AlgorithmSection_Shuffle_title')}
      accessibilityLabel="deck_settings_shuffle_switch_cell"
      isDisabled={!deck.isRootDeck}
      value={isOn}
      onValueChange={change}
    />
  )
}
