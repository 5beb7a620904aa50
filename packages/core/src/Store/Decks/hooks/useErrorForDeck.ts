import type { Deck } from '@core/Models/Deck'
import { useMemo } from 'react'
import { calculateErrorForDeck, type DeckError } from '../Rules/calculateErrorForDeck'

/** The reason why the deck cannot be opened, if any. */
export const useErrorForDeck = (deck: Deck | undefined): DeckError | undefined =>
  useMemo(() => deck && calculateErrorForDeck(deck), [deck])
