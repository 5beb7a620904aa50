import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { giveRouteResult } from '@app/App/Navigation/useRouteResult'
import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'
import { useLearningStore } from '@core/Components/Learning/useLearningStore'
import { EditNoteOrCardView } from '@core/Components/NoteEditor/EditNote/EditNoteOrCardView'
import { CenteredActivityIndicator } from '@core/DesignSystem/Loaders/CenteredActivityIndicator'
import { useLogEventOnMount } from '@core/Services/Analytics/hooks/useLogEventOnMount'
import { useDeck } from '@core/Store/Decks/hooks/useDeck'
import { learnRemoveCardAction, learnUpdateCardAction } from '@core/Store/Learning/LearningActions'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import type { StackScreenProps } from '@react-navigation/stack'
import { useEditorHeader } from './useEditorHeader'

/** Edits the card in study. The session continues with the service's answer. */
export default function EditCardScreen({
  route,
  navigation,
}: StackScreenProps<HomeNavigatorParams, 'EditCard'>) {
  const { deckId, learnStartTimestamp, resultTo } = route.params
  const card = useLearningStore.use.editedCard()
  const dispatch = useAppDispatch()
  const { deck } = useDeck(deckId)
  useEditorHeader(Boolean(deck && card))
  useLogEventOnMount('view_card_editor_screen', { type: 'modify' })

  return (
    <BaseScreen background="card">
      {deck && card ? (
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
                  if (result.data) giveRouteResult(resultTo, { data: result.data, isDeleted: false })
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
                  if (data) giveRouteResult(resultTo, { data, isDeleted: true })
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
