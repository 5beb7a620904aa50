import type { Deck, DeckId } from '@core/Models/Deck'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import isEqual from 'fast-deep-equal'
import { useCallback, useEffect, useRef, useState } from 'react'
import { loadDeckAction } from '../DecksActions'
import { selectDeck } from '../DecksSelectors'

type LoadPolicy = 'load_once' | 'reload_when_necessary' | 'reload_always'

/** The deck stays what it was while a screen closes after its removal, and until another one has come. */
export function useDeck(deckId?: DeckId, policy: LoadPolicy = 'reload_when_necessary') {
  const dispatch = useAppDispatch()
  const stored = useAppSelector(selectDeck(deckId), isEqual)
  const [lastDeck, setLastDeck] = useState<Deck>()
  if (stored && stored !== lastDeck) setLastDeck(stored)

  const reloadDeck = useCallback(() => {
    if (deckId !== undefined) dispatch(loadDeckAction({ deckId }))
  }, [dispatch, deckId])

  const hasRun = useRef(false)
  const isStored = stored !== undefined
  useEffect(() => {
    const isNecessary = !isStored && (policy !== 'load_once' || !hasRun.current)
    if (policy === 'reload_always' || isNecessary) reloadDeck()
    hasRun.current = true
  }, [policy, isStored, reloadDeck])

  return { deck: stored ?? lastDeck, reloadDeck }
}
