import type { Deck } from '@core/Models/Deck'
import { selectUserId } from '@core/Store/Auth/AuthSelectors'
import { useLibraryDeck } from '@core/Store/Library/hooks/useLibraryDeck'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { getLibraryOriginId } from '../libraryOrigin'

/** The library deck that the user has studied a copy of and can rate: once, and not as its author. */
export function useRatableDeck(studied: Deck | undefined) {
  const userId = useAppSelector(selectUserId)
  const { deck } = useLibraryDeck(studied && !studied.reviewLeft ? getLibraryOriginId(studied) : undefined)
  return deck?.author.id === userId ? undefined : deck
}
