import type { Deck } from '@core/Models/Deck'
import { AlgorithmPreset } from '@core/Models/DeckEnums'
import { updateAlgorithmPresetAction } from '@core/Store/Decks/DecksActions'
import { buildDeck, buildSpeedLearningDeck } from '@core/Testing/Builders/buildDeck'
import { buildHierarchyDeck } from '@core/Testing/Builders/buildHierarchy'
import { recordAlerts } from '@core/Testing/recordAlerts'
import { renderHookWithStore } from '@core/Testing/renderHookWithStore'
import { act } from '@testing-library/react-native'
import { useUpdateAlgorithmPreset } from './useUpdateAlgorithmPreset'

const { general, medical, custom, speedLearning } = AlgorithmPreset
const studied = buildDeck({ totalToReviewCount: 3 })
const ONE_DECK = 'Switching learning algorithm will reset the deck progress.'
const ALL_DECKS = expect.stringContaining('Fast review algorithm will be applied')

async function choose(deck: Deck, preset: AlgorithmPreset, isNested = false) {
  const { shown, disconnect } = recordAlerts()
  const child = buildHierarchyDeck({ id: 2, rootDeckId: deck.id })
  const decks = [buildHierarchyDeck({ id: deck.id, rootDeckId: deck.id, children: isNested ? [child] : [] })]
  const lightHierarchy = { decks: [], folders: [{ id: 7, name: 'Term', color: 'blue' as const, decks }] }
  const { getResult, actions } = await renderHookWithStore(
    () => useUpdateAlgorithmPreset(deck, 'algorithm_settings'),
    { state: { decks: { lightHierarchy } } },
  )
  await act(() => getResult()(preset, () => {}))
  disconnect()
  return { shown, isSent: actions.some(updateAlgorithmPresetAction.match) }
}

test.each<[string, Deck, AlgorithmPreset]>([
  ['between presets of spaced repetition', studied, medical],
  ['away from own settings', { ...studied, algorithmPreset: custom }, general],
  ['of a deck without progress', buildDeck({ totalToReviewCount: 0 }), speedLearning],
])('a change %s is made at once', async (_, deck, preset) => {
  expect(await choose(deck, preset)).toEqual({ shown: [], isSent: true })
})

test.each<[string, Deck, AlgorithmPreset, boolean, unknown]>([
  ['a deck', studied, speedLearning, false, ONE_DECK],
  ['a deck in fast review', buildSpeedLearningDeck({ gotItCardsCount: 1 }), general, false, ONE_DECK],
  ['all decks of a tree in a folder', studied, speedLearning, true, ALL_DECKS],
])('people who would lose the progress of %s are asked first', async (_, deck, preset, isNested, body) => {
  const { shown, isSent } = await choose(deck, preset, isNested)
  expect(shown).toMatchObject([['confirm', { body }]])
  expect(isSent).toBe(false)
})
