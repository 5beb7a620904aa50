import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { useNavigationBarTitle } from '@app/App/Navigation/useNavigationBarTitle'
import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'
import { DeckNotesList } from '@core/Components/Library/DeckPreview/DeckNotesList'
import { CenteredActivityIndicator } from '@core/DesignSystem/Loaders/CenteredActivityIndicator'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { useLoadSharedDeck } from '@core/Store/DeckSharing/hooks/useLoadSharedDeck'
import type { StackScreenProps } from '@react-navigation/stack'

type Props = StackScreenProps<HomeNavigatorParams, 'SharedDeckNotes'>

export function SharedDeckNotesScreen({ navigation, route }: Props) {
  const { deck: sharedDeck } = useLoadSharedDeck(route.params.token, navigation.goBack)
  useNavigationBarTitle(CoreI18n.t('CardsList_cards_in_deck'), sharedDeck?.cardsCount)
  return (
    <BaseScreen background="gray" safeAreaViewMode="disabled">
      {sharedDeck ? <DeckNotesList deck={sharedDeck} /> : <CenteredActivityIndicator />}
    </BaseScreen>
  )
}
