import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'
import { AddNoteView } from '@core/Components/NoteEditor/AddNote/AddNoteView'
import { CenteredActivityIndicator } from '@core/DesignSystem/Loaders/CenteredActivityIndicator'
import { useLogEventOnMount } from '@core/Services/Analytics/hooks/useLogEventOnMount'
import { useDeckTemplates } from '@core/Store/Decks/hooks/useDeckTemplates'
import type { StackScreenProps } from '@react-navigation/stack'
import { useEditorHeader } from './useEditorHeader'
import { useWritableDeck } from './useWritableDeck'

export default function AddNoteScreen({
  route,
  navigation,
}: StackScreenProps<HomeNavigatorParams, 'AddNote'>) {
  const deck = useWritableDeck(route.params.deckId, 'add_note')
  const [template] = useDeckTemplates(deck?.templatesIds)
  useEditorHeader(Boolean(deck && template))
  useLogEventOnMount('view_card_editor_screen', { type: 'add' })

  return (
    <BaseScreen background="card">
      {deck && template ? (
        <AddNoteView key={template.id} deck={deck} template={template} onClose={navigation.goBack} />
      ) : (
        <CenteredActivityIndicator />
      )}
    </BaseScreen>
  )
}
