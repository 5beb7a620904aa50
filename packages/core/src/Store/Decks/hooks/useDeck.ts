import { checkIsMissing } from '@core/API/APIError'
import type { Deck, DeckId } from '@core/Models/Deck'
import { DeckState } from '@core/Models/DeckEnums'
import isEqual from 'fast-deep-equal'
import { useCallback, useEffect, useRef, useState } from 'react'
import type { Result } from '../../Utils/Completion'
import { useAppDispatch } from '../../Utils/useAppDispatch'
import { useAppSelector } from '../../Utils/useAppSelector'
import { loadDeckAction } from '../DecksActions'
import { selectDeck } from '../DecksSelectors'

/** When a screen loads its deck: only when it opens, whenever the deck is missing, or always. */
type DeckLoadPolicy = 'load_once' | 'reload_when_necessary' | 'reload_always'

type Failure = { deckId: DeckId; error?: Error; isRetried?: boolean }

/** The last record of the deck, so that a closing screen still shows its deck after a deletion. */
function useLastSeen(deckId: DeckId | undefined, stored: Deck | undefined) {
  const [seen, setSeen] = useState(stored)
  if (stored && stored !== seen) setSeen(stored)
  return stored ?? (seen?.id === deckId ? seen : undefined)
}

export function useDeck(deckId: DeckId | undefined, policy: DeckLoadPolicy = 'reload_when_necessary') {
  const dispatch = useAppDispatch()
  const stored = useAppSelector(selectDeck(deckId), isEqual)
  const deck = useLastSeen(deckId, stored)

  const [latest, setLatest] = useState<Failure>()
  const reloadDeck = useCallback(() => {
    if (deckId === undefined) return
    setLatest(before => before && { ...before, isRetried: true })
    const onComplete = (result?: Result<Deck>) =>
      setLatest(result?.data ? undefined : { deckId, error: result?.error })
    dispatch(loadDeckAction({ deckId, onComplete }))
  }, [dispatch, deckId])
  const failure = latest?.deckId === deckId ? latest : undefined

  const isStored = Boolean(stored)
  // The deck was removed. Drafts are missing in the lists too, but still exist.
  const isGone = !isStored && deck !== undefined && deck.state !== DeckState.draft
  const hasRun = useRef(false)
  useEffect(() => {
    const isFirstRun = !hasRun.current
    hasRun.current = true
    if (isGone) return
    if (policy === 'reload_always' || (!isStored && (isFirstRun || policy !== 'load_once'))) reloadDeck()
  }, [policy, isStored, isGone, reloadDeck])

  return {
    deck,
    reloadDeck,
    /** True if the deck has left the store, because the user or someone with access removed it, or by a sign-out. */
    isGone,
    /** True if the service no longer has the deck, or the user has lost access. */
    isUnavailable: checkIsMissing(failure?.error),
    /** Set if there is no deck to show because it failed to load. Offline it contains no error. */
    failure: deck || failure?.isRetried ? undefined : failure,
  }
}
