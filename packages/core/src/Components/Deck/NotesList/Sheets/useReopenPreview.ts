import { ACTION_TIMEOUT } from '@core/Components/Notes/actionTimeout'
import type { Note } from '@core/Models/Note'
import { useCallback } from 'react'
import { useNotesListStoreApi } from '../Store/NotesListStore'

/** Opens the preview again, at the given note, after an action that was started in it. */
export function useReopenPreview() {
  const store = useNotesListStoreApi()
  return useCallback(
    (noteId: Note['id'] | undefined) => {
      setTimeout(() => store.getState().reopenNotePreviewBulletinIfNeeded(noteId), ACTION_TIMEOUT)
    },
    [store],
  )
}
