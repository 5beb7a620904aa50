import { useDeck } from '@core/Store/Decks/hooks/useDeck'
import { useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'

/** The deck of a screen above the deck screen, which explains why a deck is missing. */
export function useOpenedDeck(...request: Parameters<typeof useDeck>) {
  const { deck, reloadDeck, failure } = useDeck(...request)
  const { goBack } = useNavigation()
  const isMissing = failure !== undefined
  useEffect(() => {
    if (isMissing) goBack()
  }, [isMissing, goBack])
  return { deck, reloadDeck }
}
