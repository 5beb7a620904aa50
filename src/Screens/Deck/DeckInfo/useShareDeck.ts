import { useHomeNavigation } from '@app/App/Navigation/useHomeNavigation'
import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import type { Deck } from '@core/Models/Deck'
import { useIsUserGuest } from '@core/Store/Auth/hooks/useIsUserGuest'
import { useCopyShareDeckLink } from '@core/Store/DeckSharing/hooks/useCopyShareDeckLink'
import { checkIsDeckCollaborationActive, checkIsOwnedDeck } from '@core/Store/Decks/Rules/checkIsOwnedDeck'

/** Shares the invitation to a deck, or opens the screen that creates one. Undefined if the deck cannot be shared. */
export function useShareDeck(deck: Deck) {
  const { id: deckId, isRootDeck, sharingEnabled, sharingLink } = deck
  const navigation = useHomeNavigation()
  const isGuest = useIsUserGuest()
  const copyLink = useCopyShareDeckLink()
  const share = useLatestCallback(() => {
    if (sharingEnabled && sharingLink) copyLink(sharingLink)
    else if (isGuest) {
      const returnTo = `/decks/${deckId}/sharing?from=deck_screen`
      navigation.navigate('GetStarted', { returnTo, isSharing: true })
    } else navigation.push('DeckShareSettings', { deckId, from: 'deck_screen' })
  })
  const canShare =
    isRootDeck && sharingLink && (checkIsOwnedDeck(deck) || checkIsDeckCollaborationActive(deck))
  return canShare ? share : undefined
}
