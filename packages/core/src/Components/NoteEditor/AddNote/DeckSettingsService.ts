import type { DeckId } from '@core/Models/Deck'
import { SyncStorage } from '@core/Storage/SyncStorage'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'

const KEY = SyncStorageKey.ReversedModeEnabledPerDeck

/** Whether the last note of a deck was made to be asked both ways: the next one begins so. */
export const DeckSettingsService = {
  hasCachedReverseModeEnabled: (deckId: DeckId) => SyncStorage.getRecordBool(KEY, deckId),
  cacheReverseModeEnabled: (deckId: DeckId, isEnabled: boolean) =>
    SyncStorage.setRecordBool(KEY, deckId, isEnabled),
}
