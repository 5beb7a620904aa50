import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { giveRouteResult } from '@app/App/Navigation/useRouteResult'
import { useOpenedDeck } from '@app/Screens/Deck/useOpenedDeck'
import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'
import { EditNoteOrCardView } from '@core/Components/NoteEditor/EditNote/EditNoteOrCardView'
import { CenteredActivityIndicator } from '@core/DesignSystem/Loaders/CenteredActivityIndicator'
import type { DeckId } from '@core/Models/Deck'
import type { NoteId } from '@core/Models/Note'
import { useLogEventOnMount } from '@core/Services/Analytics/hooks/useLogEventOnMount'
import { deleteNotesAction, updateNoteAction } from '@core/Store/Notes/NotesActions'
import { selectIsNotesListLoaded, selectShownNote } from '@core/Store/Notes/NotesSelectors'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import type { StackScreenProps } from '@react-navigation/stack'
import { useEffect, useState } from 'react'

/**
 * The note as it was when the editor opened: saving and deleting change the store before the screen closes. Opened by
 * its address, the screen waits for the list of the deck beneath it.
 */
function useOpenedNote(deckId: DeckId, noteId: NoteId) {
  const stored = useAppSelector(selectShownNote(deckId, noteId))
  const isListLoaded = useAppSelector(selectIsNotesListLoaded(deckId))
  const [opened, setOpened] = useState(stored)
  if (!opened && stored) setOpened(stored)
  return { note: opened, isUnavailable: isListLoaded && !opened && !stored }
}

export default function EditNoteScreen({
  route,
  navigation,
}: StackScreenProps<HomeNavigatorParams, 'EditNote'>) {
  const { deckId, noteId, resultTo } = route.params
  const dispatch = useAppDispatch()
  const { deck } = useOpenedDeck(deckId)
  const { note, isUnavailable } = useOpenedNote(deckId, noteId)
  useLogEventOnMount('view_card_editor_screen', { type: 'modify' })
  useEffect(() => {
    if (isUnavailable) navigation.goBack()
  }, [isUnavailable, navigation])

  return (
    <BaseScreen background="card">
      {deck && note ? (
        <EditNoteOrCardView
          isByMasks
          data={note}
          deck={deck}
          updateData={payload => dispatch(updateNoteAction(payload))}
          deleteData={({ id, ...selection }) => dispatch(deleteNotesAction({ ids: [id], ...selection }))}
          onClose={(isDeleted = false) => {
            navigation.goBack()
            if (resultTo) giveRouteResult(resultTo, isDeleted)
          }}
        />
      ) : (
        <CenteredActivityIndicator />
      )}
    </BaseScreen>
  )
}
