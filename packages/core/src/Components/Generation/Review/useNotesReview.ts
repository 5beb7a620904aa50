import { Alert } from '@core/DesignSystem/Alert/Alert'
import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { DeckId } from '@core/Models/Deck'
import type { Note, NoteId } from '@core/Models/Note'
import { deleteNotesAction } from '@core/Store/Notes/NotesActions'
import { useRequest } from '@core/Store/Utils/useRequest'
import { useState } from 'react'

type Options = { deckId: DeckId; notes: readonly Note[]; onAllDeleted?: () => void }

/** Selecting and dropping notes that were just made. The store takes deleted ones off the list. */
export function useNotesReview({ deckId, notes, onAllDeleted }: Options) {
  const [selectedIds, setSelectedIds] = useState<NoteId[]>([])
  const [deleteNotes] = useRequest(deleteNotesAction)

  const askDelete = (ids: NoteId[], isAll = false) =>
    Alert.confirmDestructive({
      title: CoreI18n.t(
        isAll ? 'AIGeneration_DeleteAllNotes_title' : 'DeckInfo_Cards_DeleteCardConfirmation_Title',
      ),
      body: CoreI18n.t('Decks_Delete_body', { numberOfCards: ids.length }),
      submit: {
        title: CoreI18n.t('Common_Delete'),
        onPress: () =>
          deleteNotes(
            { ids, deckId },
            {
              onSuccess() {
                setSelectedIds([])
                if (isAll) onAllDeleted?.()
              },
            },
          ),
      },
    })

  return {
    // Some may have gone meanwhile.
    selectedIds: selectedIds.filter(id => notes.some(note => note.id === id)),
    toggleNoteSelection: useLatestCallback((id: NoteId) =>
      setSelectedIds(ids => (ids.includes(id) ? ids.filter(other => other !== id) : [...ids, id])),
    ),
    clearSelection: () => setSelectedIds([]),
    askDeleteNote: useLatestCallback((id: NoteId) => askDelete([id])),
    askDeleteSelected: () => askDelete(selectedIds),
    askDeleteAll: () =>
      askDelete(
        notes.map(({ id }) => id),
        true,
      ),
  }
}
