import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'
import { EditNoteOrCardView } from '@core/Components/NoteEditor/EditNote/EditNoteOrCardView'
import { CenteredActivityIndicator } from '@core/DesignSystem/Loaders/CenteredActivityIndicator'
import { useLogEventOnMount } from '@core/Services/Analytics/hooks/useLogEventOnMount'
import { useDeck } from '@core/Store/Decks/hooks/useDeck'
import { learnRemoveCardAction, learnUpdateCardAction } from '@core/Store/Learning/LearningActions'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import type { StackScreenProps } from '@react-navigation/stack'

/** Changes the card that is being studied. The session goes on with what the service answers. */
export function EditCardScreen({ route, navigation }: StackScreenProps<HomeNavigatorParams, 'EditCard'>) {
  const { deckId, card, learnStartTimestamp, onUpdate, onDelete } = route.params
  const dispatch = useAppDispatch()
  const { deck } = useDeck(deckId)
  useLogEventOnMount('view_card_editor_screen', { type: 'modify' })

  return (
    <BaseScreen background="card">
      {deck ? (
        <EditNoteOrCardView
          data={card}
          deck={deck}
          updateData={({ onComplete, ...content }) =>
            dispatch(
              learnUpdateCardAction({
                ...content,
                deckId,
                learnStartTimestamp,
                onComplete: result => {
                  if (result.data) onUpdate(result.data)
                  onComplete(result)
                },
              }),
            )
          }
          deleteData={({ id, onComplete }) =>
            dispatch(
              learnRemoveCardAction({
                id,
                deckId,
                learnStartTimestamp,
                onComplete: ({ data, error }) => {
                  if (data) onDelete(data)
                  onComplete(error)
                },
              }),
            )
          }
          onClose={navigation.goBack}
        />
      ) : (
        <CenteredActivityIndicator />
      )}
    </BaseScreen>
  )
}
