import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'
import { EditNoteOrCardView } from '@core/Components/NoteEditor/EditNote/EditNoteOrCardView'
import { CenteredActivityIndicator } from '@core/DesignSystem/Loaders/CenteredActivityIndicator'
import { useLogEventOnMount } from '@core/Services/Analytics/hooks/useLogEventOnMount'
import { useDeck } from '@core/Store/Decks/hooks/useDeck'
import { deleteNotesAction, updateNoteAction } from '@core/Store/Notes/NotesActions'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import type { StackScreenProps } from '@react-navigation/stack'

export function EditNoteScreen({ route, navigation }: StackScreenProps<HomeNavigatorParams, 'EditNote'>) {
  const { deckId, note, onClose, onEditingSuccessComplete } = route.params
  const dispatch = useAppDispatch()
  const { deck } = useDeck(deckId)
  useLogEventOnMount('view_card_editor_screen', { type: 'modify' })

  return (
    <BaseScreen background="card">
      {deck ? (
        <EditNoteOrCardView
          data={note}
          deck={deck}
          updateData={({ onComplete, ...content }) => {
            const complete: typeof onComplete = result => {
              onComplete(result)
              if (!result.error) onEditingSuccessComplete?.()
            }
            dispatch(updateNoteAction({ ...content, onComplete: complete }))
          }}
          deleteData={({ id, ...selection }) => dispatch(deleteNotesAction({ ids: [id], ...selection }))}
          onClose={() => {
            navigation.goBack()
            onClose?.()
          }}
        />
      ) : (
        <CenteredActivityIndicator />
      )}
    </BaseScreen>
  )
}
