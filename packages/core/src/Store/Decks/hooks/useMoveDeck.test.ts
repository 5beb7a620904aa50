import {
  AlgorithmPreset,
  DeckCollaborationRole,
  DeckCollaborationState,
  PublicDeckStatus,
} from '@core/Models/DeckEnums'
import { buildDeck, buildDecksData } from '@core/Testing/Builders/buildDeck'
import { recordAlerts } from '@core/Testing/recordAlerts'
import { renderHookWithStore } from '@core/Testing/renderHookWithStore'
import { act } from '@testing-library/react-native'
import { moveDeckAction } from '../DecksActions'
import { useMoveDeck } from './useMoveDeck'

const SHARED = {
  collaboration: { count: 3, role: DeckCollaborationRole.owner, state: DeckCollaborationState.active },
}
const PUBLISHED = {
  publicDeck: {
    id: 1,
    url: '',
    name: '',
    description: '',
    status: PublicDeckStatus.pending,
    deckRevisionId: 1,
  },
}
const NESTED = { isRootDeck: false }
const INTO_DECK = { deck: { id: 2, algorithmPreset: AlgorithmPreset.general }, rootDeckId: 2 }
const WITHIN_TREE = { ...INTO_DECK, rootDeckId: 7 }
const INTO_FAST_REVIEW = { deck: { id: 2, algorithmPreset: AlgorithmPreset.speedLearning } }
const INTO_FOLDER = { folder: { id: 3 } }
/** Deck 1, which the tests move, is nested in deck 7. */
const DECKS = buildDecksData({
  decks: [buildDeck({ id: 7 }), buildDeck(NESTED)],
  hierarchy: [{ id: 7, rootDeckId: 7, children: [{ id: 1, rootDeckId: 7, children: [] }] }],
})
const QUESTION = 'Move this deck?'

test.each([
  ['a published deck into another', PUBLISHED, INTO_DECK, /can't move a published deck/],
  ['a published deck into a folder', PUBLISHED, INTO_FOLDER, undefined],
  ['a shared deck into one studied in another way', SHARED, INTO_FAST_REVIEW, /can't group these decks/],
  ['a shared deck into another', SHARED, INTO_DECK, QUESTION],
  ['a nested shared deck into another tree', { ...SHARED, ...NESTED }, INTO_DECK, QUESTION],
  ['a nested shared deck within its tree', { ...SHARED, ...NESTED }, WITHIN_TREE, undefined],
  ['a nested shared deck to the top level', { ...SHARED, ...NESTED }, undefined, QUESTION],
  ['a shared deck into a folder', SHARED, INTO_FOLDER, undefined],
])('moving %s', async (_, overrides, destination, title) => {
  const { shown, disconnect } = recordAlerts()
  const { actions, getResult } = await renderHookWithStore(useMoveDeck, { state: { decks: DECKS } })
  await act(() => getResult().moveDeck(buildDeck(overrides), destination))
  disconnect()

  expect(shown.map(([, alert]) => alert)).toEqual(
    title ? [expect.objectContaining({ title: expect.stringMatching(title) })] : [],
  )
  expect(actions.filter(moveDeckAction.match)).toHaveLength(title ? 0 : 1)
})
