import type { Deck } from '@core/Models/Deck'
import isEqual from 'fast-deep-equal'
import { useAppSelector } from '../../Utils/useAppSelector'
import { selectRootDeck } from '../DecksSelectors'

/** The top deck of the tree that contains the deck. */
export const useRootDeck = (deck: Deck | undefined) => useAppSelector(selectRootDeck(deck), isEqual)

export const useRootDeckTotalCardsCount = (deck: Deck | undefined): number =>
  useRootDeck(deck)?.totalCardsCount ?? 0
