import type { DeckId, FolderId } from '@core/Models/Deck'
import { HierarchyCollapseState, type HierarchyDeck, type HierarchyFolder } from '@core/Models/Hierarchy'

type RowBase = { nestingLevel: number; hasChildren: boolean; collapseState: HierarchyCollapseState }

/** One visible row of a picker: a folder or a deck. */
export type LightHierarchyRenderable =
  | (RowBase & { folder: HierarchyFolder; deck?: undefined; rootDeckId?: undefined })
  | (RowBase & { deck: HierarchyDeck; folder?: undefined; rootDeckId: DeckId })

/** All folders, then all decks, each followed by its content while it is unfolded. */
export function calculateLightHierarchyRenderable(
  folders: readonly HierarchyFolder[],
  decks: readonly HierarchyDeck[],
  expandedDeckIds: readonly DeckId[],
  expandedFolderIds: readonly FolderId[] = [],
  nestingLevel = 0,
): LightHierarchyRenderable[] {
  const createBase = (level: number, isExpanded: boolean, hasChildren: boolean): RowBase => ({
    nestingLevel: level,
    hasChildren,
    collapseState: HierarchyCollapseState[hasChildren && isExpanded ? 'expanded' : 'collapsed'],
  })
  const createDeckRows = (
    deck: HierarchyDeck,
    level: number,
    rootDeckId = deck.id,
  ): LightHierarchyRenderable[] => {
    const isExpanded = expandedDeckIds.includes(deck.id)
    const row = { ...createBase(level, isExpanded, deck.children.length > 0), deck, rootDeckId }
    if (!isExpanded) return [row]
    return [row, ...deck.children.flatMap(child => createDeckRows(child, level + 1, rootDeckId))]
  }

  const folderRows = folders.flatMap((folder): LightHierarchyRenderable[] => {
    const isExpanded = expandedFolderIds.includes(folder.id)
    const row = { ...createBase(nestingLevel, isExpanded, folder.decks.length > 0), folder }
    return isExpanded ? [row, ...folder.decks.flatMap(deck => createDeckRows(deck, nestingLevel + 1))] : [row]
  })
  return [...folderRows, ...decks.flatMap(deck => createDeckRows(deck, nestingLevel))]
}
