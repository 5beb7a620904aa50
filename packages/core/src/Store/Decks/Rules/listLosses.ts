import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { HierarchyDeck } from '@core/Models/Hierarchy'
import { checkIsOwnedDeck } from './checkIsOwnedDeck'

/** Names those of the user's decks that other people study too, and would lose. */
export const listLosses = (decks: readonly HierarchyDeck[]): string[] =>
  decks
    .filter(deck => checkIsOwnedDeck(deck) && deck.collaboration.count > 0)
    .map(({ name, collaboration: { count } }) =>
      [name, CoreI18n.t('Alerts_MoveDeck_SharedSubDeck_Body', { peopleCount: count })].join('\n'),
    )
