import type { DeckId } from '@core/Models/Deck'
import { useRequest } from '@core/Store/Utils/useRequest'
import { loadDeckAction } from '../DecksActions'

/** Reloads a deck while the user waits. Offline the known record stays. */
export function useLoadDeck() {
  const [sendRequest, isLoadingDeck] = useRequest(loadDeckAction)
  const loadDeck = (deckId: DeckId, onSuccess: () => void) => sendRequest({ deckId }, { onSuccess })
  return { loadDeck, isLoadingDeck }
}
