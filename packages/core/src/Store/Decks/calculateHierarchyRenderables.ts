import type { Deck, DeckId, DecksHierarchy, DecksHierarchyNode } from '@core/Models/Deck'
import { HierarchyCollapseState } from '@core/Models/Hierarchy'
import { LogError } from '@core/Services/CrashReporting/Log'
import { weakMapMemoize } from '@reduxjs/toolkit'

export const DeckHierarchyCollapseState = HierarchyCollapseState
export type DeckHierarchyCollapseState = HierarchyCollapseState

/** A visible row of a deck list. */
export type DeckHierarchyRenderable = {
  deck: Deck
  /** 0 for a root deck. */
  nestingLevel: number
  hasChildren: boolean
  /** True for the last visible row of its root deck's block. */
  isRecursivelyLastChild: boolean
  rootDeckId: DeckId
  collapseState: DeckHierarchyCollapseState
}

/** The visible rows of a tree, including the nested decks of unfolded ones. */
export function calculateHierarchyRenderables(
  decks: readonly Deck[],
  hierarchy: DecksHierarchy,
  expandedDeckIds: readonly DeckId[],
): DeckHierarchyRenderable[] {
  if (!decks.length) return []
  const records = new Map(decks.map(deck => [deck.id, deck]))
  const expandedIds = new Set(expandedDeckIds)

  const createRows = (nodes: DecksHierarchy, nestingLevel: number, isParentLast: boolean) =>
    nodes.flatMap((node, index): DeckHierarchyRenderable[] => {
      const deck = records.get(node.id)
      if (!deck) {
        LogError(new Error(`Deck with id ${node.id} not found in decks array`), {
          fingerprint: ['calculateHierarchyRenderables', 'deck-not-found'],
          extra: { decks, hierarchy },
        })
        return []
      }
      const children = node.children ?? []
      const isExpanded = children.length > 0 && expandedIds.has(node.id)
      const isLast = isParentLast && (nestingLevel === 0 || index === nodes.length - 1)
      const row: DeckHierarchyRenderable = {
        deck,
        nestingLevel,
        hasChildren: children.length > 0,
        isRecursivelyLastChild: isLast && !isExpanded,
        rootDeckId: node.rootDeckId,
        collapseState: DeckHierarchyCollapseState[isExpanded ? 'expanded' : 'collapsed'],
      }
      return isExpanded ? [row, ...createRows(children, nestingLevel + 1, isLast)] : [row]
    })
  return createRows(hierarchy, 0, true)
}

const indexByRoot = weakMapMemoize((hierarchy: DecksHierarchy) => {
  const roots = new Map<DeckId, DecksHierarchyNode>()
  const add = (nodes: DecksHierarchy, root?: DecksHierarchyNode) => {
    for (const node of nodes) {
      roots.set(node.id, root ?? node)
      add(node.children ?? [], root ?? node)
    }
  }
  add(hierarchy)
  return roots
})

/** The root of the tree that contains the deck. */
export const findRootDeck = (hierarchy: DecksHierarchy, deckId: DeckId | undefined) =>
  deckId === undefined ? undefined : indexByRoot(hierarchy).get(deckId)
