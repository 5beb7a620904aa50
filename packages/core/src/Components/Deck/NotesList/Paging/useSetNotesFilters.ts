import type { DeckId } from '@core/Models/Deck'
import { setNotesFiltersAction } from '@core/Store/Notes/NotesActions'
import type { NotesFilters } from '@core/Store/Notes/NotesFilters'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { useCallback } from 'react'

/** Without filters, those in force are lifted. A list on the screen loads itself anew after a change. */
export function useSetNotesFilters(deckId: DeckId) {
  const dispatch = useAppDispatch()
  return useCallback(
    (filters?: NotesFilters) => {
      dispatch(setNotesFiltersAction({ filters, deckId, shouldReloadNotes: false }))
    },
    [deckId, dispatch],
  )
}
