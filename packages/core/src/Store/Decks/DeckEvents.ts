import type { Deck, DeckId, FolderId } from '@core/Models/Deck'
import { createAction } from '@reduxjs/toolkit'

/**
 * What has happened to decks, for features that keep something of their own about them: offline study holds their
 * cards on the device. Such a feature listens with `takeEvery`; the decks neither know of it nor wait for it. No
 * state changes on these actions. Each follows the change in the store and carries the records as they were before
 * it, which the store no longer has.
 */

/** An answer with decks: all of a folder, all outside folders, or those of `ids`, which tells nothing of others. */
export const decksLoadedAction = createAction<{
  before: Deck[]
  loaded: Deck[]
  folderId?: FolderId
  ids?: DeckId[]
}>('decks/events/decksLoaded')
/** An answer about one deck, which may list others of its tree. `before` is missing when it was not known. */
export const deckLoadedAction = createAction<{ deckId: DeckId; before?: Deck; loaded: Deck[] }>(
  'decks/events/deckLoaded',
)
/** These decks were asked for without a connection, so their counters can only come from the device. */
export const decksShownOfflineAction = createAction<{ decks: Deck[] }>('decks/events/decksShownOffline')
/** The roots are the top decks of the trees that it left and joined; a deck that joined none has no new one. */
export const deckMovedAction = createAction<{ deck: Deck; formerRoot?: Deck; newRoot?: Deck }>(
  'decks/events/deckMoved',
)
/** Deleted, archived or left, with all that was nested in them. */
export const decksRemovedAction = createAction<{ decks: Deck[] }>('decks/events/decksRemoved')
/** Notes or cards changed; or, with a new schedule or none, every card of the deck. */
export const deckCardsChangedAction = createAction<{ deckId: DeckId; isEveryCardAffected: boolean }>(
  'decks/events/deckCardsChanged',
)
