import type { Deck } from '@core/Models/Deck'
import { selectLibraryDeck } from '@core/Store/Library/LibrarySelectors'
import { StoreRegistry } from '@core/Store/Utils/StoreRegistry'

/** The library deck that this one was copied from. */
export const getLibraryOriginId = ({ clonedFromLibrary, clonedFromId }: Deck) =>
  (clonedFromLibrary && clonedFromId) || undefined

/** For analytics; undefined when the library deck is unknown. */
export const getLibraryCategory = (deck: Deck) =>
  selectLibraryDeck(getLibraryOriginId(deck))(StoreRegistry.getStore().getState())?.category ?? undefined
