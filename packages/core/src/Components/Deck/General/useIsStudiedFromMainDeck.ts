import type { Deck } from '@core/Models/Deck'
import { useIsNonWebInOffline } from '@core/Services/Connectivity/useIsNonWebInOffline'
import { useRootDeck } from '@core/Store/Decks/hooks/useRootDeck'

/** Offline, a nested deck can only be studied through the downloaded deck that contains it. */
export function useIsStudiedFromMainDeck(deck: Deck): boolean {
  const isOffline = useIsNonWebInOffline()
  const rootDeck = useRootDeck(deck)
  return isOffline && !deck.isRootDeck && Boolean(rootDeck?.offlineModeEnabled)
}
