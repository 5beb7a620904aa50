import { SyncStorage } from '@core/Storage/SyncStorage'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'

/** Users who have seen more cards than this in previews know that a tap turns a card. */
const MAX_CARDS_BEFORE_HINT_HIDE = 3

export const checkShouldShowCardPreviewHint = () =>
  SyncStorage.getNumber(SyncStorageKey.CardPreviewHint) <= MAX_CARDS_BEFORE_HINT_HIDE

export function increaseCardPreviewHintCounterIfNeeded() {
  if (checkShouldShowCardPreviewHint()) SyncStorage.incrementNumber(SyncStorageKey.CardPreviewHint)
}
