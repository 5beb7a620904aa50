import type { DeckId } from '@core/Models/Deck'
import { setNotesFiltersAction } from '@core/Store/Notes/NotesActions'
import type { NotesFilters } from '@core/Store/Notes/NotesFilters'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { useCallback } from 'react'

/** Sets the filters without a request: a visible list reloads itself when its filters change. */
export function useSetNotesFilters(deckId: DeckId) {
  const dispatch = useAppDispatch()
  const setNotesFilters = useCallback(
    (filters: NotesFilters) => {
      dispatch(setNotesFiltersAction({ filters, deckId, shouldReloadNotes: false }))
    },
    [deckId, dispatch],
  )
  return { setNotesFilters }
}
