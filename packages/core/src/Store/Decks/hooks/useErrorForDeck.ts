import type { Deck } from '@core/Models/Deck'
import { useMemo } from 'react'
import { calculateErrorForDeck, type DeckError } from '../Rules/calculateErrorForDeck'

/** Why the deck can't be opened, or nothing. */
export const useErrorForDeck = (deck: Deck | undefined): DeckError | undefined =>
  useMemo(() => deck && calculateErrorForDeck(deck), [deck])
