import type { DeckConfiguration } from '@core/Models/Deck'
import type { ValueOf } from '@core/Models/enumOf'

/** The two limits on a day's cards. */
export const CPDType = { maxCardsPerDay: 'max_cards_per_day', newCardsPerDay: 'new_cards_per_day' } as const
export type CPDType = ValueOf<typeof CPDType>

/** A deck's daily limits with one changed. The service needs both. */
export function getCPDConfiguration(
  { configuration: { maxCards, newCards } }: { configuration: DeckConfiguration },
  cardsPerDay: number | null,
  type: CPDType,
): { configuration: DeckConfiguration } {
  return {
    configuration:
      type === CPDType.maxCardsPerDay
        ? { maxCards: { ...maxCards, maxCardsPerDay: cardsPerDay }, newCards }
        : { maxCards, newCards: { ...newCards, newCardsPerDay: cardsPerDay } },
  }
}
