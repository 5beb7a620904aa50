import { useOpenedDeck } from '@app/Screens/Deck/useOpenedDeck'
import type { DeckId } from '@core/Models/Deck'
import { checkDeckPermission, type DeckPermission } from '@core/Store/Decks/Rules/checkDeckPermission'
import { useNavigation } from '@react-navigation/native'
import { useEffect, useState } from 'react'

/** The deck of an editor screen. Users without the permission, who typed its address, get the deck screen instead. */
export function useWritableDeck(deckId: DeckId, permission: DeckPermission) {
  const { deck } = useOpenedDeck(deckId)
  const { goBack } = useNavigation()
  // Decided once, so that a text in progress stays even if the permission changes.
  const [isAllowed, setIsAllowed] = useState<boolean>()
  if (deck && isAllowed === undefined) setIsAllowed(checkDeckPermission(deck, permission))
  useEffect(() => {
    if (isAllowed === false) goBack()
  }, [isAllowed, goBack])
  return isAllowed ? deck : undefined
}
