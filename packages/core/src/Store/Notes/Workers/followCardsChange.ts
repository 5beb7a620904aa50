import type { DeckId } from '@core/Models/Deck'
import { deckCardsChangedAction } from '@core/Store/Decks/DeckEvents'
import { loadDeckAction } from '@core/Store/Decks/DecksActions'
import { put } from 'typed-redux-saga'

/**
 * Called when cards of a deck have changed: its preloaded and downloaded cards are outdated, and so are its counters.
 */
export function* followCardsChange(deckId: DeckId) {
  yield* put(deckCardsChangedAction({ deckId, isEveryCardAffected: false }))
  yield* put(loadDeckAction({ deckId }))
}
