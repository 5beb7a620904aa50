import type { DeckId } from '@core/Models/Deck'
import {
  DeckHierarchyCollapseState,
  type DeckHierarchyRenderable,
} from '@core/Store/Decks/calculateHierarchyRenderables'

/** The root decks that show what is in them. */
export const getExtendedHierarchyRootIds = (rows: readonly DeckHierarchyRenderable[]): DeckId[] =>
  rows
    .filter(
      ({ nestingLevel, collapseState }) =>
        nestingLevel === 0 && collapseState === DeckHierarchyCollapseState.expanded,
    )
    .map(({ deck }) => deck.id)
