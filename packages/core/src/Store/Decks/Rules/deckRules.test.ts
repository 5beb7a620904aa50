import {
  AlgorithmPreset,
  DeckCollaborationRole,
  DeckCollaborationState,
  DeckSource,
  DeckState,
} from '@core/Models/DeckEnums'
import { buildDeck } from '@core/Testing/Builders/buildDeck'
import { calculateErrorForDeck } from './calculateErrorForDeck'
import { checkDeckAlgorithmsConflict } from './checkDeckAlgorithmsConflict'
import { checkDeckPermission } from './checkDeckPermission'
import { getAppliedRTEFormats } from './getAppliedRTEFormats'
import { checkIsDeckPublishEnabled, getLearnDeckType } from './getLearnDeckType'

const { owner, editor, viewer } = DeckCollaborationRole
const { active, deleted, disabled } = DeckCollaborationState
const collaborate = (role: DeckCollaborationRole, state: DeckCollaborationState = active) => ({
  collaboration: { count: 1, role, state },
})

test('an editor changes notes, an owner everything, a viewer nothing', () => {
  const actions = ['add_note', 'generate_ai_cards', 'move_card_note', 'rename_deck'] as const
  const getPermissions = (role: DeckCollaborationRole) =>
    actions.filter(action => checkDeckPermission(buildDeck(collaborate(role)), action))
  expect([owner, editor, viewer].map(getPermissions)).toEqual([
    actions,
    ['add_note', 'generate_ai_cards'],
    [],
  ])
})

const FAILED = { state: DeckState.processingFailed }
test.each([
  ['deleted by its owner', collaborate(viewer, deleted), 'Deck deleted by the owner'],
  ['no longer shared', collaborate(viewer, disabled), expect.stringContaining('no longer have access')],
  [
    'nested in a deck that is no longer shared',
    { ...collaborate(viewer, disabled), isRootDeck: false },
    undefined,
  ],
  ['own, whatever its collaboration says', collaborate(owner, deleted), undefined],
  ['shared, and its file could not be read', { ...collaborate(viewer), ...FAILED }, 'Try again later'],
])('the error of a deck that is %s', (_, overrides, label) => {
  expect(calculateErrorForDeck(buildDeck(overrides))?.label).toEqual(label)
})

test.each([
  [{ source: DeckSource.importedAnki, clonedFromLibrary: true }, 'imported', false],
  [{ clonedFromLibrary: true }, 'library', false],
  [{}, 'owned', true],
  [{ source: DeckSource.clonedFromPublishedDeck }, 'owned', false],
  [collaborate(editor), 'shared', false],
])('a deck with %j is %s', (overrides, type, isPublishEnabled) => {
  const deck = buildDeck(overrides)
  expect([getLearnDeckType(deck), checkIsDeckPublishEnabled(deck)]).toEqual([type, isPublishEnabled])
})

test('decks with speed learning can only be combined with each other', () => {
  const { speedLearning, general, medical } = AlgorithmPreset
  const check = checkDeckAlgorithmsConflict
  expect([check(speedLearning, general), check(general, speedLearning)]).toEqual([true, true])
  expect([check(speedLearning, undefined), check(general, medical)]).toEqual([false, false])
})

const MASKED = [{ source: 'image', imageOcclusion: { masks: [{}] } }]
test.each([
  ['<em>a</em><strong>b</strong><b>c</b>', ['bold', 'italic']],
  ['<span style="background-color: red">a</span>', ['font-color']],
  ['$$x$$', ['latex']],
  ['$$<b>x$$', []],
  ['$$x\n$$', []],
])('the formats of %j', (text, formats) => {
  expect(getAppliedRTEFormats({ front: text }, {})).toEqual(formats)
  expect(getAppliedRTEFormats({ front: text }, { front: MASKED })).toEqual([
    ...formats,
    'image',
    'image_occlusion',
  ])
})
