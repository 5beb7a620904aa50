import type { DeckId } from '@core/Models/Deck'
import { createTestStore, type TestStore } from '@core/Testing/createTestStore'
import { recordAlerts } from '@core/Testing/recordAlerts'
import { waitForState } from '@core/Testing/waitForState'
import { startTestService, type TestService } from '../../../../service/src/Testing/startTestService'
import { waitUntil } from '../../../../service/src/Testing/waitUntil'
import { createDeckAction } from '../Decks/DecksActions'
import { selectDeck } from '../Decks/DecksSelectors'
import { selectChangesCount } from '../Learning/LearningSlice'
import { AlgorithmAPI } from './AlgorithmAPI'
import { useAlgorithmAdvancedSettingsStore } from './useAlgorithmAdvancedSettingsStore'

let service: TestService
let store: TestStore
let alerts: ReturnType<typeof recordAlerts>
let first: DeckId
let second: DeckId
const realFetch = globalThis.fetch

const editor = useAlgorithmAdvancedSettingsStore
const settle = () => waitForState(editor, ({ isLoading }) => !isLoading)

async function open(deckId: DeckId) {
  editor.getState().loadAlgorithmSettings(deckId)
  await settle()
}

async function readStored(deckId: DeckId) {
  const { response } = await AlgorithmAPI.getAlgorithmSettings(deckId)
  if (!response) throw new Error('No settings')
  return response.data
}

async function createDeck(name: string) {
  const { data } = await store.perform(createDeckAction, { name })
  if (!data) throw new Error('No deck')
  return data.id
}

beforeAll(async () => {
  alerts = recordAlerts()
  service = await startTestService()
  store = await createTestStore({ service })
  await store.signInGuest()
  first = await createDeck('First')
  second = await createDeck('Second')
})
afterEach(() => {
  globalThis.fetch = realFetch
  editor.getState().resetState()
})
afterAll(async () => {
  alerts.disconnect()
  await store.stop()
  await service.close()
})

test('nothing can be edited or saved before the settings of the deck have come', async () => {
  const before = await readStored(first)
  globalThis.fetch = () => Promise.reject(new TypeError('No connection'))
  await open(first)
  globalThis.fetch = realFetch
  expect(editor.getState()).toMatchObject({ algorithmSettings: undefined, loadingError: expect.any(Error) })

  const { updateAlgorithmSettingsState, typeText, saveAlgorithmSettings } = editor.getState()
  updateAlgorithmSettingsState({ stepsInMinutes: '99' })
  typeText('easyBonusPercent', '400')
  saveAlgorithmSettings()
  await settle()
  expect(await readStored(first)).toEqual(before)
  await open(first)
  expect(editor.getState()).toMatchObject({ algorithmSettings: before, loadingError: undefined })
})

test('settings that come late are not taken for those of the deck that is open now', async () => {
  await AlgorithmAPI.updateAlgorithmSettings(first, {
    ...(await readStored(first)),
    stepsInMinutes: '7',
  })
  const waiting: (() => void)[] = []
  globalThis.fetch = async (...request) => {
    const answer = await realFetch(...request)
    if (String(request[0]).endsWith(`/${first}`)) await new Promise<void>(resolve => waiting.push(resolve))
    return answer
  }
  editor.getState().loadAlgorithmSettings(first)
  await waitUntil(() => waiting.length > 0)
  await open(second)
  for (const answer of waiting) answer()
  await new Promise(resolve => setTimeout(resolve, 20))
  expect(editor.getState()).toMatchObject({ deckId: second, algorithmSettings: { stepsInMinutes: '1 15' } })
})

test('a value that is still being typed is saved, and only what was edited changes', async () => {
  const before = await readStored(second)
  await open(second)
  const changesBefore = selectChangesCount(store.getState())
  editor.getState().typeText('easyBonusPercent', '250')
  editor.getState().saveAlgorithmSettings()
  // Until the answer arrives, a user who leaves must be warned.
  expect(editor.getState().isSettingsChanged).toBe(true)
  await settle()
  expect(await readStored(second)).toEqual({ ...before, easyBonusPercent: 250, algorithmPreset: 'custom' })
  expect(editor.getState().isSettingsChanged).toBe(false)
  expect(selectDeck(second)(store.getState())?.algorithmPreset).toBe('custom')
  // Preloaded cards have the old intervals.
  expect(selectChangesCount(store.getState())).toBeGreaterThan(changesBefore)

  editor.getState().typeText('easyBonusPercent', '300')
  editor.getState().saveAlgorithmSettings()
  editor.getState().typeText('easyBonusPercent', '350')
  await settle()
  expect(await readStored(second)).toMatchObject({ easyBonusPercent: 300 })
  expect(editor.getState().isSettingsChanged).toBe(true)

  globalThis.fetch = () => Promise.reject(new TypeError('No connection'))
  editor.getState().typeText('maxIntervalMinutes', '30')
  editor.getState().saveAlgorithmSettings()
  await settle()
  expect(editor.getState()).toMatchObject({
    isSettingsChanged: true,
    algorithmSettings: { maxIntervalMinutes: 43_200 },
  })
})
