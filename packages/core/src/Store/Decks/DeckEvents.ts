import type { Deck, DeckId, FolderId } from '@core/Models/Deck'
import { createAction } from '@reduxjs/toolkit'

/**
 * Events about decks, for features with related data, such as offline study with its downloaded cards. These features
 * listen with `takeEvery`; the decks do not depend on them. The actions change no state. They come after the change in
 * the store, so those about loaded, moved and removed decks contain the former records.
 */

/** Decks were loaded: all of a folder, all outside folders, or only those of `ids`. */
export const decksLoadedAction = createAction<{
  before: Deck[]
  loaded: Deck[]
  folderId?: FolderId
  ids?: DeckId[]
}>('decks/events/decksLoaded')
/** A deck was loaded, perhaps with others of its tree. `before` is undefined if the deck was unknown. */
export const deckLoadedAction = createAction<{ deckId: DeckId; before?: Deck; loaded: Deck[] }>(
  'decks/events/deckLoaded',
)
/** These decks were requested offline, so their counters must come from the device. */
export const decksShownOfflineAction = createAction<{ decks: Deck[] }>('decks/events/decksShownOffline')
/**
 * The roots are the top decks of the trees that the deck has left and joined. `newRoot` is undefined if it joined none.
 */
export const deckMovedAction = createAction<{ deck: Deck; formerRoot?: Deck; newRoot?: Deck }>(
  'decks/events/deckMoved',
)
/** Decks were deleted, archived or left, with their nested ones. */
export const decksRemovedAction = createAction<{ decks: Deck[] }>('decks/events/decksRemoved')
/** Notes or cards have changed. With `isEveryCardAffected` all cards of the deck have a new schedule or none. */
export const deckCardsChangedAction = createAction<{ deckId: DeckId; isEveryCardAffected: boolean }>(
  'decks/events/deckCardsChanged',
)
