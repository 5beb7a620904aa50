import { buildHierarchyDeck, buildHierarchyFolder } from '@core/Testing/Builders/buildHierarchy'
import { deleteFolderFromDecksStateAction, moveDeckInLightHierarchyAction } from '../DecksActions'
import { DECKS_INITIAL_STATE, decksReducer } from '../DecksSlice'

test('a folder and a deck of the same number are not taken for each other', () => {
  const filed = buildHierarchyDeck({ id: 3 })
  const folded = buildHierarchyDeck({ id: 2, children: [buildHierarchyDeck({ id: 4 })] })
  const lightHierarchy = { folders: [buildHierarchyFolder({ id: 2, decks: [filed] })], decks: [folded] }
  const state = { ...DECKS_INITIAL_STATE, lightHierarchy }

  expect(decksReducer(state, moveDeckInLightHierarchyAction({ deckId: 3 })).expandedDeckIds).toEqual([])
  const unfolded = { ...state, expandedDeckIds: [2] }
  expect(decksReducer(unfolded, deleteFolderFromDecksStateAction(2)).expandedDeckIds).toEqual([2])
})
