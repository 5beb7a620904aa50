import type { DeckId } from '@core/Models/Deck'
import { deckCardsChangedAction } from '@core/Store/Decks/DeckEvents'
import { loadDeckAction } from '@core/Store/Decks/DecksActions'
import { put } from 'typed-redux-saga'

/** Some cards of a deck are other ones now: what was loaded or kept for its study is outdated, and so are its counters. */
export function* followCardsChange(deckId: DeckId) {
  yield* put(deckCardsChangedAction({ deckId, isEveryCardAffected: false }))
  yield* put(loadDeckAction({ deckId }))
}
