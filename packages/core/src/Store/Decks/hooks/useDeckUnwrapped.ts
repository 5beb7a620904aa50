import type { Deck, DeckId } from '@core/Models/Deck'
import { unwrapUndefined } from '../../Utils/unwrapUndefined'
import { useDeck } from './useDeck'

/** For screens that are opened only for a deck that is there. */
export const useDeckUnwrapped = (deckId: DeckId): Deck => unwrapUndefined(useDeck(deckId).deck)
