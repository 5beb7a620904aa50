import type { DeckId } from '@core/Models/Deck'
import type { HierarchyDeck } from '@core/Models/Hierarchy'

/** All decks inside a deck, unfolded or not. */
export const getDescendantIds = (deck: HierarchyDeck): DeckId[] =>
  deck.children.flatMap(child => [child.id, ...getDescendantIds(child)])
