import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { giveRouteResult } from '@app/App/Navigation/useRouteResult'
import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'
import { EditNoteOrCardView } from '@core/Components/NoteEditor/EditNote/EditNoteOrCardView'
import { CenteredActivityIndicator } from '@core/DesignSystem/Loaders/CenteredActivityIndicator'
import type { DeckId } from '@core/Models/Deck'
import type { Note, NoteId } from '@core/Models/Note'
import { useLogEventOnMount } from '@core/Services/Analytics/hooks/useLogEventOnMount'
import { deleteNotesAction, updateNoteAction } from '@core/Store/Notes/NotesActions'
import { NotesAPI } from '@core/Store/Notes/NotesAPI'
import {
  selectIsNotesListLoaded,
  selectNotesContentState,
  selectShownNote,
} from '@core/Store/Notes/NotesSelectors'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { useLoadedData } from '@core/Store/Utils/useLoadedData'
import { useNavigation } from '@react-navigation/native'
import type { StackScreenProps } from '@react-navigation/stack'
import { useEffect, useState } from 'react'
import { useEditorHeader } from './useEditorHeader'
import { useWritableDeck } from './useWritableDeck'

/** The note as it was when the editor opened, since saving and deleting change the store before the screen closes. */
function useOpenedNote(deckId: DeckId, noteId: NoteId) {
  const stored = useAppSelector(selectShownNote(deckId, noteId))
  const [opened, setOpened] = useState(stored)
  if (!opened && stored) setOpened(stored)
  return [opened, setOpened] as const
}

type MissingNoteProps = {
  deckId: DeckId
  noteId: NoteId
  onLoad: (note: Note) => void
}

/** Loads a note that the deck's list does not contain yet, after the screen was opened by its address. */
function MissingNote({ deckId, noteId, onLoad }: MissingNoteProps) {
  const { goBack } = useNavigation()
  const isListLoaded = useAppSelector(selectIsNotesListLoaded(deckId))
  const hasListFailed = useAppSelector(state => selectNotesContentState(state).state === 'failed')
  const { data: note, contentState } = useLoadedData(() => NotesAPI.getNote(noteId), String(noteId))
  // The list may still contain the note after its own request has failed.
  const isUnavailable = contentState.state === 'failed' && (isListLoaded || hasListFailed)
  useEffect(() => {
    if (note) onLoad(note)
    else if (isUnavailable) goBack()
  }, [note, isUnavailable, onLoad, goBack])
  return <CenteredActivityIndicator />
}

export default function EditNoteScreen({
  route,
  navigation,
}: StackScreenProps<HomeNavigatorParams, 'EditNote'>) {
  const { deckId, noteId, resultTo } = route.params
  const dispatch = useAppDispatch()
  const deck = useWritableDeck(deckId, 'edit_card_note')
  const [note, setNote] = useOpenedNote(deckId, noteId)
  useEditorHeader(Boolean(deck && note))
  useLogEventOnMount('view_card_editor_screen', { type: 'modify' })

  return (
    <BaseScreen background="card">
      {!note ? (
        <MissingNote deckId={deckId} noteId={noteId} onLoad={setNote} />
      ) : deck ? (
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
