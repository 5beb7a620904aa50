import { Alert } from '@core/DesignSystem/Alert/Alert'
import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { DeckId } from '@core/Models/Deck'
import type { Note, NoteId } from '@core/Models/Note'
import { deleteNotesAction } from '@core/Store/Notes/NotesActions'
import { useRequest } from '@core/Store/Utils/useRequest'
import { useEffect, useRef, useState } from 'react'

/** The user's steps during the review, for analytics. */
export type ReviewStep = 'edited' | 'deleted' | 'selectionDeleted' | 'allDeleted'

type Options = {
  deckId: DeckId
  notes: readonly Note[]
  onStep: (step: ReviewStep, notesCount: number) => void
}

/** Selects and deletes generated notes. The store removes deleted ones from the list. */
export function useNotesReview({ deckId, notes, onStep }: Options) {
  const [chosenIds, setChosenIds] = useState<NoteId[]>([])
  // Selected notes may have been deleted meanwhile.
  const selectedIds = chosenIds.filter(id => notes.some(note => note.id === id))
  const [deleteNotes] = useRequest(deleteNotesAction)

  const editedNote = useRef<Note>(undefined)
  const reportStep = useLatestCallback(onStep)
  useEffect(() => {
    const before = editedNote.current
    // After saving, the store contains a new record of the note.
    if (!before || !notes.some(note => note.id === before.id && note !== before)) return
    editedNote.current = undefined
    reportStep('edited', 1)
  }, [notes, reportStep])

  const askDelete = (ids: NoteId[], step: ReviewStep) =>
    Alert.confirmDestructive({
      title: CoreI18n.t(
        step === 'allDeleted'
          ? 'AIGeneration_DeleteAllNotes_title'
          : 'DeckInfo_Cards_DeleteCardConfirmation_Title',
      ),
      body: CoreI18n.t('Decks_Delete_body', { numberOfCards: ids.length }),
      submit: {
        title: CoreI18n.t('Common_Delete'),
        onPress: () =>
          deleteNotes(
            { ids, deckId },
            {
              onSuccess() {
                setChosenIds([])
                onStep(step, ids.length)
              },
            },
          ),
      },
    })

  return {
    selectedIds,
    toggleNoteSelection: useLatestCallback((id: NoteId) =>
      setChosenIds(ids => (ids.includes(id) ? ids.filter(other => other !== id) : [...ids, id])),
    ),
    rememberEditedNote(note: Note) {
      editedNote.current = note
    },
    clearSelection: () => setChosenIds([]),
    askDeleteNote: useLatestCallback((id: NoteId) => askDelete([id], 'deleted')),
    askDeleteSelected: () => askDelete(selectedIds, 'selectionDeleted'),
    askDeleteAll: () =>
      askDelete(
        notes.map(({ id }) => id),
        'allDeleted',
      ),
  }
}
