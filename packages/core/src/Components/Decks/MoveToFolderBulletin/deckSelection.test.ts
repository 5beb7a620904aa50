import { DeckCollaborationRole, DeckCollaborationState } from '@core/Models/DeckEnums'
import { buildHierarchyDeck } from '@core/Testing/Builders/buildHierarchy'
import { getDeckStates, toggleDeck } from './deckSelection'

const leaf = buildHierarchyDeck({ id: 3 })
const middle = buildHierarchyDeck({ id: 2, children: [leaf] })
const root = buildHierarchyDeck({ id: 1, children: [middle] })
const ofOthers = buildHierarchyDeck({
  id: 4,
  children: [buildHierarchyDeck({ id: 5 })],
  collaboration: { count: 1, role: DeckCollaborationRole.editor, state: DeckCollaborationState.active },
})

test('a chosen deck takes along all that is in it, shown or not, and lets go of all', () => {
  const withLeaf = toggleDeck(new Set(), leaf)
  const withRoot = toggleDeck(withLeaf, root)
  expect([...withRoot]).toEqual([1])
  expect([...getDeckStates([root], withRoot).carriedIds]).toEqual([2, 3])
  expect([...toggleDeck(withRoot, root)]).toEqual([])
})

test('decks of others stay where they are', () => {
  expect([...getDeckStates([root, ofOthers], new Set()).foreignIds]).toEqual([4, 5])
})
