import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import type { DeckId } from '@core/Models/Deck'
import { useIsUserGuest } from '@core/Store/Auth/hooks/useIsUserGuest'
import { useNavigation } from '@react-navigation/native'
import type { StackNavigationProp } from '@react-navigation/stack'
import { useEffect } from 'react'
import { useOpenedDeck } from './useOpenedDeck'

/**
 * The deck of a screen for sharing or publishing. The deck's settings open it only for users with an account, and only
 * for root decks; a typed address must not bypass that.
 */
export function useOfferableDeck(deckId: DeckId, page: 'sharing' | 'publish') {
  const { deck } = useOpenedDeck(deckId)
  const isGuest = useIsUserGuest()
  const navigation = useNavigation<StackNavigationProp<HomeNavigatorParams>>()
  const isNested = deck !== undefined && !deck.isRootDeck
  useEffect(() => {
    if (isNested) navigation.popTo('DeckSettings', { deckId })
    else if (isGuest) navigation.replace('GetStarted', { returnTo: `/decks/${deckId}/${page}` })
  }, [navigation, isNested, isGuest, deckId, page])
  return isNested || isGuest ? undefined : deck
}
