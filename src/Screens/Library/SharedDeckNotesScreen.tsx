import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'
import { DeckNotesList } from '@core/Components/Library/DeckPreview/DeckNotesList'
import { CenteredActivityIndicator } from '@core/DesignSystem/Loaders/CenteredActivityIndicator'
import { useLoadSharedDeck } from '@core/Store/DeckSharing/hooks/useLoadSharedDeck'
import type { StackScreenProps } from '@react-navigation/stack'

type Props = StackScreenProps<HomeNavigatorParams, 'SharedDeckNotes'>

export function SharedDeckNotesScreen({ navigation, route }: Props) {
  const { deck: sharedDeck } = useLoadSharedDeck(route.params.token, navigation.goBack)
  return (
    <BaseScreen background="gray" safeAreaViewMode="disabled">
      {sharedDeck ? <DeckNotesList deck={sharedDeck} /> : <CenteredActivityIndicator />}
    </BaseScreen>
  )
}
