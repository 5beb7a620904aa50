import type { DeckId } from '@core/Models/Deck'
import { useCallback, useState } from 'react'
import { useAppDispatch } from '../../Utils/useAppDispatch'
import { loadDeckAction } from '../DecksActions'

type OnComplete = ReturnType<typeof loadDeckAction>['payload']['onComplete']

export function useLoadDeck() {
  const dispatch = useAppDispatch()
  const [isLoadingDeck, setIsLoadingDeck] = useState(false)

  const loadDeck = useCallback(
    (deckId: DeckId, onComplete?: OnComplete) => {
      setIsLoadingDeck(true)
      const finish: OnComplete = result => {
        setIsLoadingDeck(false)
        onComplete?.(result)
      }
      dispatch(loadDeckAction({ deckId, onComplete: finish }))
    },
    [dispatch],
  )
  return { loadDeck, isLoadingDeck }
}
