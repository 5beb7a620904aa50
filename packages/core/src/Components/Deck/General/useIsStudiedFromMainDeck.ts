import type { Deck } from '@core/Models/Deck'
import { useIsNonWebInOffline } from '@core/Services/Connectivity/useIsNonWebInOffline'
import { useRootDeck } from '@core/Store/Decks/hooks/useRootDeck'

/** Without a connection, a deck within one that is kept on the device is studied through that one only. */
export function useIsStudiedFromMainDeck(deck: Deck): boolean {
  const isOffline = useIsNonWebInOffline()
  const rootDeck = useRootDeck(deck)
  return isOffline && !deck.isRootDeck && Boolean(rootDeck?.offlineModeEnabled)
}
