import type { DeckId } from '@core/Models/Deck'
import { setNotesFiltersAction } from '@core/Store/Notes/NotesActions'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { useCallback } from 'react'

/** Removes all filters. The notes load again even without filters, since their data has changed. */
export function useResetNotesFilters(deckId: DeckId) {
  const dispatch = useAppDispatch()
  const resetNotesFilters = useCallback(
    (shouldReloadNotes = true) => {
      dispatch(setNotesFiltersAction({ deckId, shouldReloadNotes }))
    },
    [deckId, dispatch],
  )
  return { resetNotesFilters }
}
