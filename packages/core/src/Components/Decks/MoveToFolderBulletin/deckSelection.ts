import type { DeckId } from '@core/Models/Deck'
import type { HierarchyDeck } from '@core/Models/Hierarchy'
import { checkIsOwnedDeck } from '@core/Store/Decks/Rules/checkIsOwnedDeck'
import { getDescendantIds } from '../HierarchyCell/getDescendantIds'

/** Decks are moved with their nested decks, so only the topmost ones are kept. */
export function toggleDeck(selectedIds: ReadonlySet<DeckId>, deck: HierarchyDeck): Set<DeckId> {
  const next = new Set(selectedIds)
  if (next.delete(deck.id)) return next
  for (const id of getDescendantIds(deck)) next.delete(id)
  return next.add(deck.id)
}

/** The nested decks that move with a selected one, and the decks of other users, which cannot be selected. */
export function getDeckStates(decks: readonly HierarchyDeck[], selectedIds: ReadonlySet<DeckId>) {
  const carriedIds = new Set<DeckId>()
  const foreignIds = new Set<DeckId>()
  const visit = (deck: HierarchyDeck, isCarried: boolean, isForeign: boolean) => {
    const isOfOthers = isForeign || !checkIsOwnedDeck(deck)
    if (isCarried) carriedIds.add(deck.id)
    if (isOfOthers) foreignIds.add(deck.id)
    for (const child of deck.children) visit(child, isCarried || selectedIds.has(deck.id), isOfOthers)
  }
  for (const deck of decks) visit(deck, false, false)
  return { carriedIds, foreignIds }
}
