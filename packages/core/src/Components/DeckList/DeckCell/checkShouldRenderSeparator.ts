import { DeckHierarchyCollapseState } from '@core/Store/Decks/calculateHierarchyRenderables'

/** One line under each root deck with all that is shown in it, and none under the list. */
export const checkShouldRenderSeparator = (
  isRecursivelyLastChild: boolean,
  collapseState: DeckHierarchyCollapseState,
  nestingLevel: number,
  isLastOfList: boolean,
): boolean =>
  !isLastOfList &&
  (isRecursivelyLastChild || (nestingLevel === 0 && collapseState === DeckHierarchyCollapseState.collapsed))
