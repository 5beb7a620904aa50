import { ActionsPopup } from '@core/Components/Common/ActionsPopup/ActionsPopup'
import { useDeckNoteActions } from '@core/Components/Notes/useDeckNoteActions'
import { Anchor } from '@core/DesignSystem/Anchor/Anchor'
import { useAnchorRef } from '@core/DesignSystem/Anchor/useAnchorRef'
import { useOnPageScroll } from '@core/DesignSystem/Hooks/useOnPageScroll'
import { Portal } from '@core/DesignSystem/Portal/Portal'
import type { Deck } from '@core/Models/Deck'
import type { Note } from '@core/Models/Note'
import { useDeleteNotes } from '@core/Store/Notes/hooks/useDeleteNotes'
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { useNotesListStore, useNotesListStoreApi } from '../Store/NotesListStore'

type Props = {
  deck: Deck
  onRequestEditNote: (note: Note) => void
  onRequestToggleNoteSelection: (noteId: Note['id'], numberOfCards: number) => void
  onFreezeUnfreezeComplete: () => void
  onReverseUnreverseComplete: () => void
}

/** The actions for one note. They never affect the selected notes. */
export function NoteActionsPopup({ deck, onRequestEditNote, onRequestToggleNoteSelection, ...props }: Props) {
  const anchorRef = useAnchorRef()
  const opened = useNotesListStore(state => state.noteActionsPopup)
  const store = useNotesListStoreApi()
  const { closeNoteActionsPopup, openMoveNote, openDuplicateNote } = store.getState()

  // The items need their note while the popup closes, and for the alert that may follow.
  const [latest, setLatest] = useState(opened)
  if (opened && opened !== latest) setLatest(opened)
  const note = latest?.note

  useOnPageScroll(isInDialog => {
    // In low windows the menu itself scrolls to its last actions.
    if (opened && !isInDialog) closeNoteActionsPopup()
  })
  const { deleteNotes, canDeleteNotes } = useDeleteNotes(deck, isDeleted => {
    const { selectedNotes, isSelectAllActive } = store.getState()
    // A right click also opens the actions of a selected note. If it is deleted, the others stay selected.
    if (isDeleted && note && !isSelectAllActive && selectedNotes.noteIds.includes(note.id)) {
      onRequestToggleNoteSelection(note.id, note.numberOfCards)
    }
  })
  const items = useDeckNoteActions({
    deck,
    note,
    canDeleteNotes,
    onSelect: onRequestToggleNoteSelection,
    onRequestEditNote: () => note && onRequestEditNote(note),
    onRequestMoveNote: () => openMoveNote(note),
    onRequestDuplicateNote: () => openDuplicateNote(note),
    onRequestDeleteNote: () => note && deleteNotes({ noteIds: [note.id], numberOfCards: note.numberOfCards }),
    onFreezeUnfreezeComplete: props.onFreezeUnfreezeComplete,
    onReverseUnreverseComplete: props.onReverseUnreverseComplete,
  })

  return (
    <>
      <Portal id="popover_portal">
        <Anchor
          ref={anchorRef}
          style={[styles.point, latest && { top: latest.place.top, left: latest.place.left }]}
          pointerEvents="none"
        />
      </Portal>
      <ActionsPopup
        isVisible={opened !== undefined}
        isVisibleAnalyticsEvent="view_card_setting_screen"
        items={items}
        onClose={closeNoteActionsPopup}
        popoverAnchorRef={anchorRef}
        popoverAnchorVerticalOffset={0}
        popoverHorizontalAlignment={latest?.place.side}
        popoverSize="small"
      />
    </>
  )
}

const styles = StyleSheet.create({ point: { position: 'absolute', width: 1, height: 1 } })
