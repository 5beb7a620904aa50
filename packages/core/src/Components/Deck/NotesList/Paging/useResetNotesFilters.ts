import type { DeckId } from '@core/Models/Deck'
import { setNotesFiltersAction } from '@core/Store/Notes/NotesActions'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { useCallback } from 'react'

/**
 * Removes all filters. By default the notes load again even if no filter was set, since a change of the deck's
 * algorithm also changes the data of its notes.
 */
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
