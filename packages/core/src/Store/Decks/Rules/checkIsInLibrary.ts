import type { Deck } from '@core/Models/Deck'
import { PublicDeckStatus } from '@core/Models/DeckEnums'

type PublicDeck = Deck['publicDeck']

/** Whether the library lists the deck. It does so even while a new version waits for its review. */
export const checkIsInLibrary = (publicDeck: PublicDeck) =>
  publicDeck?.status === PublicDeckStatus.approved || Boolean(publicDeck?.liveRevisionId)

/** Whether the deck is in the library or waits for its first review. */
export const checkIsOffered = (publicDeck: PublicDeck) =>
  publicDeck?.status === PublicDeckStatus.pending || checkIsInLibrary(publicDeck)
