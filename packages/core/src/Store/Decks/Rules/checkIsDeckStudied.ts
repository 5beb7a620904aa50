import type { Deck } from '@core/Models/Deck'
import { AlgorithmType } from '@core/Models/DeckEnums'

/** Whether there is progress that a copy could keep or a reset would lose. */
export const checkIsDeckStudied = (deck: Deck): boolean =>
  deck.algorithmType === AlgorithmType.spacedRepetition
    ? deck.totalToReviewCount > 0
    : deck.studyAgainCardsCount > 0 || deck.gotItCardsCount > 0
