import type { Note } from '@core/Models/Note'
import { useDeleteNotes } from '@core/Store/Notes/hooks/useDeleteNotes'
import { findAnyNearNoteIndex } from '@core/Store/Notes/notesRules'
import { useEffect, useRef } from 'react'
import { ACTION_TIMEOUT } from '../actionTimeout'
import { useDeckNoteActions } from '../useDeckNoteActions'
import type { PreviewAction, PreviewContentProps } from './CardPreviewContent'

/** What can be done to the shown note. Most of it needs the room of the preview, which then comes back. */
export function usePreviewNoteActions(
  props: PreviewContentProps,
  note: Note | undefined,
  recreatePreviewForNote: (note: Note) => void,
) {
  const { deck, notes, close, onActionPerform } = props

  const closeForAction = (name: PreviewAction, perform: () => void) => {
    onActionPerform(name)
    close(name !== 'select')
    setTimeout(perform, ACTION_TIMEOUT)
  }

  const { deleteNotes, canDeleteNotes } = useDeleteNotes(deck, isDeleted => {
    if (note) props.onNoteDeleted?.(isDeleted ? findAnyNearNoteIndex(notes, [note.id]) : note.id)
  })

  // A job of the service changes the cards. The list tells when it is done.
  const reversedNote = useRef<Note>(undefined)
  useEffect(() => {
    const before = reversedNote.current
    const now = notes.find(({ id }) => id === before?.id)
    if (!before || !now || now.numberOfCards === before.numberOfCards) return
    reversedNote.current = undefined
    recreatePreviewForNote(now)
  }, [notes, recreatePreviewForNote])

  const items = useDeckNoteActions({
    deck,
    note,
    canDeleteNotes,
    freezeUnfreezePlacement: 'card_preview',
    onFreezeUnfreezeComplete() {
      onActionPerform('freeze')
      props.onFreezeUnfreezeComplete?.()
    },
    onReverseUnreverseNotes() {
      onActionPerform('reverse')
      reversedNote.current = note
    },
    onReverseUnreverseComplete: props.onReverseUnreverseComplete,
    onSelect: (noteId, numberOfCards) =>
      closeForAction('select', () => props.onToggleSelection?.(noteId, numberOfCards, true)),
    onRequestMoveNote: () => note && closeForAction('move', () => props.onMovePress?.(note)),
    onRequestDuplicateNote: () => note && closeForAction('duplicate', () => props.onDuplicatePress?.(note)),
    onRequestDeleteNote: () =>
      note && closeForAction('delete', () => deleteNotes([note.id], note.numberOfCards)),
  })
  return { items, closeForAction }
}
