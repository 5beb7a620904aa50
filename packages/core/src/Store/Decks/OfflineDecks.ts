import type { Deck, DeckId, FolderId } from '@core/Models/Deck'

/** What offline study does around the requests of the decks. */
export type OfflineDecks = {
  /** Counts anew, from the cards on the device, how far the user is with a deck. */
  updateDeckInfoInOfflineIfNeeded: (deck: Deck) => Generator
  syncDecksAfterLoadingIfNeeded: (before: Deck[], loaded: Deck[], folderId?: FolderId) => Generator
  syncDeckIfNeedsAfterLoading: (deckId: DeckId, before: Deck | undefined, loaded: Deck[]) => Generator
  syncDecksIfNeedsAfterMoving: (deck: Deck, formerRoot?: Deck, newRoot?: Deck) => Generator
  /** Queues a new download of the deck's cards when it is to be studied offline. */
  addDeckToPullingIfNeeded: (deckId: DeckId, isForced: boolean) => Generator
  /** Removes what the device holds of a deleted deck. */
  removeDeck: (deck: Deck) => Generator
}

let offlineDecks: OfflineDecks | undefined

/** Offline study is for phones only and builds on the decks itself, so it hands itself in when it starts. */
export function setOfflineDecks(feature: OfflineDecks) {
  offlineDecks = feature
}

export const getOfflineDecks = () => offlineDecks
