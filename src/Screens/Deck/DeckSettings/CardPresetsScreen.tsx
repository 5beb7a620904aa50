import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { useOpenedDeck } from '@app/Screens/Deck/useOpenedDeck'
import { CardPresetsContent } from '@core/Components/CardPresets/CardPresetsContent'
import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'
import { CenteredActivityIndicator } from '@core/DesignSystem/Loaders/CenteredActivityIndicator'
import { useLogEventOnMount } from '@core/Services/Analytics/hooks/useLogEventOnMount'
import { selectCardPresetIds } from '@core/Store/CardPresets/CardPresetsSelectors'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import type { StackScreenProps } from '@react-navigation/stack'

type Props = StackScreenProps<HomeNavigatorParams, 'CardPresets'>

export default function CardPresetsScreen({ route }: Props) {
  const { deckId } = route.params
  const { deck } = useOpenedDeck(deckId)
  const hasPresets = useAppSelector(selectCardPresetIds).length > 0
  useLogEventOnMount('view_card_setting_screen')
  return (
    // The bar below the settings pads the bottom edge itself.
    <BaseScreen background="gray" safeAreaViewMode="disabled">
      {deck ? (
        // Restarts the editing if the styles load late, as after opening the screen by its address.
        <CardPresetsContent key={String(hasPresets)} deckId={deckId} />
      ) : (
        <CenteredActivityIndicator />
      )}
    </BaseScreen>
  )
}
