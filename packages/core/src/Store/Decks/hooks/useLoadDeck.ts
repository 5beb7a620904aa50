import type { DeckId } from '@core/Models/Deck'
import { useRequest } from '@core/Store/Utils/useRequest'
import { loadDeckAction } from '../DecksActions'

/** Brings a deck up to date for somebody who waits for it. Without a connection it stays as the device knows it. */
export function useLoadDeck() {
  const [sendRequest, isLoadingDeck] = useRequest(loadDeckAction)
  const loadDeck = (deckId: DeckId, onSuccess: () => void) => sendRequest({ deckId }, { onSuccess })
  return { loadDeck, isLoadingDeck }
}
