import { Alert } from '@core/DesignSystem/Alert/Alert'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { Deck } from '@core/Models/Deck'
import { checkIsOwnedDeck } from '../Rules/checkIsOwnedDeck'
import { usePerformDeleteDeck } from './usePerformDeleteDeck'

function getBody(deck: Deck): string {
  if (!checkIsOwnedDeck(deck)) return CoreI18n.t('Alerts_DeleteNotOwnedSharedDeck_Body')
  const peopleCount = deck.collaboration.count
  if (peopleCount > 0) return CoreI18n.t('Alerts_DeleteOwnedSharedDeck_Body', { peopleCount })
  return CoreI18n.t(deck.publicDeck ? 'Alerts_Delete_HasPublishedDeck_body' : 'Decks_Delete_body')
}

/** Asks before a deck is deleted, and says who else loses it. */
export function useAskDeleteDeckConfirmation(placement: string) {
  const deleteDeck = usePerformDeleteDeck(placement)
  return (deck: Deck, onDeleted?: () => void) =>
    Alert.confirmDestructive({
      title: CoreI18n.t('Decks_Delete_title'),
      body: getBody(deck),
      submit: { title: CoreI18n.t('Common_Delete'), onPress: () => deleteDeck(deck, onDeleted) },
    })
}
