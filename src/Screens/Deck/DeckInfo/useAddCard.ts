import { useHomeNavigation } from '@app/App/Navigation/useHomeNavigation'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { Deck } from '@core/Models/Deck'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { useRootDeckTotalCardsCount } from '@core/Store/Decks/hooks/useRootDeck'
import { MAX_CARDS_IN_DECK } from '@rules/limits'
import { useIsGuestLimitReached } from './useIsGuestLimitReached'

export function useAddCard(deck: Deck) {
  const navigation = useHomeNavigation()
  const isGuestLimitReached = useIsGuestLimitReached()
  const rootCardsCount = useRootDeckTotalCardsCount(deck)

  return () => {
    AppAnalytics.getInstance().logEvent('click_add_card')
    if (rootCardsCount >= MAX_CARDS_IN_DECK) {
      Alert.show({
        title: CoreI18n.t('DeckSettings_cards_limit_reached_title'),
        body: CoreI18n.t('DeckInfo_cards_limit_reached_add_card_body'),
      })
    } else if (isGuestLimitReached) {
      navigation.navigate('GetStarted', { isGuestModeLimitReached: true })
    } else {
      navigation.navigate('AddNote', { deckId: deck.id })
    }
  }
}
