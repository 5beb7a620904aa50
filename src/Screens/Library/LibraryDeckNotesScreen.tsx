import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { useNavigationBarTitle } from '@app/App/Navigation/useNavigationBarTitle'
import { DeckNotesList } from '@core/Components/Library/DeckPreview/DeckNotesList'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { selectLibraryDeck } from '@core/Store/Library/LibrarySelectors'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import type { StackScreenProps } from '@react-navigation/stack'
import { LibraryDeckScene } from './LibraryDeckScene'

type Props = StackScreenProps<HomeNavigatorParams, 'LibraryDeckNotes'>

export function LibraryDeckNotesScreen({ navigation, route }: Props) {
  const { deckId } = route.params
  const deckInStore = useAppSelector(selectLibraryDeck(deckId))
  useNavigationBarTitle(CoreI18n.t('CardsList_cards_in_deck'), deckInStore?.cardsCount)
  return (
    <LibraryDeckScene deckId={deckId} onLeave={navigation.goBack}>
      {deck => <DeckNotesList deck={deck} />}
    </LibraryDeckScene>
  )
}
