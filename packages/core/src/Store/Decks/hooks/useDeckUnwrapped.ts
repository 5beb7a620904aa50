import type { Deck, DeckId } from '@core/Models/Deck'
import { unwrapUndefined } from '../../Utils/unwrapUndefined'
import { useDeck } from './useDeck'

/** For screens that open only with an existing deck. */
export const useDeckUnwrapped = (deckId: DeckId): Deck => unwrapUndefined(useDeck(deckId).deck)
