import type { Deck } from '@core/Models/Deck'
import { PublicDeckStatus } from '@core/Models/DeckEnums'

type PublicDeck = Deck['publicDeck']

/** People find the deck, also while a new version of it waits. */
export const checkIsInLibrary = (publicDeck: PublicDeck) =>
  publicDeck?.status === PublicDeckStatus.approved || Boolean(publicDeck?.liveRevisionId)

/** It is in the library, or will be after a review. */
export const checkIsOffered = (publicDeck: PublicDeck) =>
  publicDeck?.status === PublicDeckStatus.pending || checkIsInLibrary(publicDeck)
