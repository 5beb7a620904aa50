import type { FolderId } from '@core/Models/Deck'
import { useCallback } from 'react'
import { useAppDispatch } from '../../Utils/useAppDispatch'
import { loadDecksAction } from '../DecksActions'

/** Loads the decks of a folder, or those outside folders. */
export function useLoadDecks(folderId?: FolderId) {
  const dispatch = useAppDispatch()
  const loadDecks = useCallback(
    (onComplete?: (error?: Error) => void) => {
      dispatch(loadDecksAction({ folderId, onComplete }))
    },
    [dispatch, folderId],
  )
  return { loadDecks }
}
