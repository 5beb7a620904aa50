import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { useOfferableDeck } from '@app/Screens/Deck/useOfferableDeck'
import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'
import { ShareSettingsView } from '@core/Components/Deck/Settings/Sharing/ShareSettingsView'
import { useLogEventOnMount } from '@core/Services/Analytics/hooks/useLogEventOnMount'
import type { StackScreenProps } from '@react-navigation/stack'

type Props = StackScreenProps<HomeNavigatorParams, 'DeckShareSettings'>

export default function DeckShareSettingsScreen({ route }: Props) {
  const { deckId, from } = route.params
  const deck = useOfferableDeck(deckId, 'sharing')
  useLogEventOnMount('view_sharing_setting_screen', { placement: from })
  return (
    <BaseScreen
      background="gray"
      withTabletWrapper
      tabletWrapperProps={{ isBordered: true, isBorderedTransparent: true }}
    >
      {deck && <ShareSettingsView deck={deck} />}
    </BaseScreen>
  )
}
