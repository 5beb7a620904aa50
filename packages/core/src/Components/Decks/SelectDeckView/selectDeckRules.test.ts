import { DeckCollaborationRole, DeckCollaborationState, DeckState } from '@core/Models/DeckEnums'
import { buildHierarchyDeck, buildHierarchyFolder } from '@core/Testing/Builders/buildHierarchy'
import { calculateLightHierarchyRenderable } from '../HierarchyCell/calculateLightHierarchyRenderable'
import {
  checkIsTargetDisabled,
  getBlockedIds,
  getMoveButtonTitle,
  type SelectDeckMode,
} from './selectDeckRules'

const shareWithUser = (role: DeckCollaborationRole) => ({
  collaboration: { count: 1, role, state: DeckCollaborationState.active },
})
const child = buildHierarchyDeck({ id: 2, name: 'child' })
const source = buildHierarchyDeck({ id: 1, name: 'source', children: [child] })
const DECKS = [
  source,
  buildHierarchyDeck({ id: 3, name: 'other' }),
  buildHierarchyDeck({ id: 4, name: 'edited', ...shareWithUser(DeckCollaborationRole.editor) }),
  buildHierarchyDeck({ id: 5, name: 'viewed', ...shareWithUser(DeckCollaborationRole.viewer) }),
  buildHierarchyDeck({ id: 6, name: 'broken', state: DeckState.processingFailed }),
]

test.each<[SelectDeckMode, string[]]>([
  ['move_deck', ['other']],
  ['duplicate_deck', ['other']],
  ['move_note', ['child', 'other']],
  ['duplicate_note', ['source', 'child', 'other', 'edited']],
  ['select_deck', ['source', 'child', 'other', 'edited', 'viewed']],
])('for %s these decks can be chosen: %j', (mode, expected) => {
  const blockedIds = getBlockedIds(DECKS, { mode, sourceId: source.id })
  const enabled = [source, child, ...DECKS.slice(1)].filter(
    deck => !checkIsTargetDisabled(deck, mode, blockedIds),
  )
  expect(enabled.map(({ name }) => name)).toEqual(expected)
})

test('folders come first, and an unfolded folder or deck shows the decks in it', () => {
  const folder = buildHierarchyFolder({ id: 1, decks: [buildHierarchyDeck({ id: 7, name: 'inside' })] })
  const getRows = (deckIds: number[], folderIds: number[]) =>
    calculateLightHierarchyRenderable([folder], [source], deckIds, folderIds).map(
      row => `${row.nestingLevel} ${row.folder?.name ?? row.deck?.name}`,
    )
  expect(getRows([], [])).toEqual(['0 Medicine', '0 source'])
  // The folder and a deck have the same id.
  expect(getRows([], [1])).toEqual(['0 Medicine', '1 inside', '0 source'])
  expect(getRows([1], [])).toEqual(['0 Medicine', '0 source', '1 child'])
})

test('the button names the chosen place', () => {
  const [row] = calculateLightHierarchyRenderable([], [source], [])
  const place = row && ({ type: 'hierarchy', hierarchyRenderable: row } as const)
  expect([
    getMoveButtonTitle('move_deck', undefined),
    getMoveButtonTitle('move_deck', { type: 'archive' }),
    getMoveButtonTitle('move_deck', { type: 'topLevel' }),
    getMoveButtonTitle('move_note', place),
    getMoveButtonTitle('duplicate_note', undefined),
    getMoveButtonTitle('duplicate_note', place),
    getMoveButtonTitle('duplicate_deck', place),
  ]).toEqual([
    'Move',
    'Move to Archive',
    'Move to Home',
    'Move to source',
    'Duplicate',
    'Duplicate to source',
    'Duplicate deck',
  ])
})
