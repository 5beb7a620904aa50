import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { DeckNotesList } from '@core/Components/Library/DeckPreview/DeckNotesList'
import type { StackScreenProps } from '@react-navigation/stack'
import { LibraryDeckScene } from './LibraryDeckScene'

type Props = StackScreenProps<HomeNavigatorParams, 'LibraryDeckNotes'>

export function LibraryDeckNotesScreen({ navigation, route }: Props) {
  return (
    <LibraryDeckScene deckId={route.params.deckId} onLeave={navigation.goBack}>
      {deck => <DeckNotesList deck={deck} />}
    </LibraryDeckScene>
  )
}
