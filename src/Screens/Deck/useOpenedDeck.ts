import { useDeck } from '@core/Store/Decks/hooks/useDeck'
import { useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'

/** The deck of a screen above that of the deck itself, which says so when the service has no such deck. */
export function useOpenedDeck(...request: Parameters<typeof useDeck>) {
  const { deck, reloadDeck, isUnavailable } = useDeck(...request)
  const { goBack } = useNavigation()
  const isMissing = isUnavailable && !deck
  useEffect(() => {
    if (isMissing) goBack()
  }, [isMissing, goBack])
  return { deck, reloadDeck }
}
