import { useCallback } from 'react'
import { useAppDispatch } from '../../Utils/useAppDispatch'
import { reorderDecksAction } from '../DecksActions'

/** For the root decks outside folders. */
export function useDecksReorder() {
  const dispatch = useAppDispatch()
  const reorderDeck = useCallback(
    (fromIndex: number, toIndex: number) => {
      dispatch(reorderDecksAction({ fromIndex, toIndex }))
    },
    [dispatch],
  )
  return { reorderDeck }
}
