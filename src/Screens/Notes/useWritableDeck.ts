import { useOpenedDeck } from '@app/Screens/Deck/useOpenedDeck'
import type { DeckId } from '@core/Models/Deck'
import { checkDeckPermission, type DeckPermission } from '@core/Store/Decks/Rules/checkDeckPermission'
import { useNavigation } from '@react-navigation/native'
import { useEffect, useState } from 'react'

/** The deck whose notes a screen writes. Whoever may only look, and typed its address, comes to the deck instead. */
export function useWritableDeck(deckId: DeckId, permission: DeckPermission) {
  const { deck } = useOpenedDeck(deckId)
  const { goBack } = useNavigation()
  // Decided once: a text that has been begun stays when the rights change.
  const [isAllowed, setIsAllowed] = useState<boolean>()
  if (deck && isAllowed === undefined) setIsAllowed(checkDeckPermission(deck, permission))
  useEffect(() => {
    if (isAllowed === false) goBack()
  }, [isAllowed, goBack])
  return isAllowed ? deck : undefined
}
