import type { DeckId } from '@core/Models/Deck'
import { prepareLayoutAnimation } from '@core/Platform/LayoutAnimation/prepareLayoutAnimation'
import { useCallback } from 'react'
import { useAppDispatch } from '../../Utils/useAppDispatch'
import { setExpandedDeckIdsAction } from '../DecksActions'

export function useExpandCollapseDeck() {
  const dispatch = useAppDispatch()

  const expandDeck = useCallback(
    (deckId: DeckId | undefined) => {
      if (deckId === undefined) return
      dispatch(setExpandedDeckIdsAction(ids => [...ids, deckId]))
      prepareLayoutAnimation()
    },
    [dispatch],
  )
  const collapseDecks = useCallback(
    (deckIds: readonly DeckId[]) => {
      dispatch(setExpandedDeckIdsAction(ids => ids.filter(id => !deckIds.includes(id))))
      prepareLayoutAnimation()
    },
    [dispatch],
  )
  const collapseDeck = useCallback((deckId: DeckId) => collapseDecks([deckId]), [collapseDecks])
  return { expandDeck, collapseDeck, collapseDecks }
}
