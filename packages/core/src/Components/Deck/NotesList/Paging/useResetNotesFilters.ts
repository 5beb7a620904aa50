import type { DeckId } from '@core/Models/Deck'
import { setNotesFiltersAction } from '@core/Store/Notes/NotesActions'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { useCallback } from 'react'

/** Lifts all filters. The notes load again even when there were none: what is known about them has changed. */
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
