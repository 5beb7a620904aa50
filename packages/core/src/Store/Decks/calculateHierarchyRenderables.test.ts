import type { DeckId, DecksHierarchy } from '@core/Models/Deck'
import { buildDeck } from '@core/Testing/Builders/buildDeck'
import { calculateHierarchyRenderables } from './calculateHierarchyRenderables'

const [A, B, C, D, E] = [1, 2, 3, 4, 5]
const node = (id: DeckId, children: DecksHierarchy = []) => ({ id, rootDeckId: id === E ? E : A, children })
const HIERARCHY = [node(A, [node(B), node(C, [node(D)])]), node(E)]
const DECKS = ['', 'A', 'B', 'C', 'D', 'E'].map((name, id) => buildDeck({ id, name })).slice(1)

/** "C1*" is a row of deck C at level 1 that ends its block. */
const getRows = (expandedIds: DeckId[], decks = DECKS) =>
  calculateHierarchyRenderables(decks, HIERARCHY, expandedIds).map(
    ({ deck, nestingLevel, isRecursivelyLastChild }) =>
      `${deck.name}${nestingLevel}${isRecursivelyLastChild ? '*' : ''}`,
  )

test.each([
  ['nothing unfolded', [], ['A0*', 'E0*']],
  ['the last child unfolded', [A, C], ['A0', 'B1', 'C1', 'D2*', 'E0*']],
  ['the last child folded', [A], ['A0', 'B1', 'C1*', 'E0*']],
  ['a deck without children, and one under a folded deck', [B, C, E], ['A0*', 'E0*']],
])('rows with %s', (_, expandedIds, rows) => {
  expect(getRows(expandedIds)).toEqual(rows)
})

test('a deck without a record is reported, and left out with its nested decks', () => {
  const report = jest.spyOn(console, 'error').mockImplementation(() => undefined)
  expect(getRows([A, C], [])).toEqual([])
  expect(report).not.toHaveBeenCalled()
  const withoutC = DECKS.filter(({ id }) => id !== C)
  expect(getRows([A, C], withoutC)).toEqual(['A0', 'B1', 'E0*'])
  expect(report).toHaveBeenCalledTimes(1)
  report.mockRestore()
})
