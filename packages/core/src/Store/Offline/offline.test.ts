import { TokenStorage } from '@core/API/TokenStorage'
import { InternetStateManager } from '@core/Services/Connectivity/InternetStateManager'
import { createTestStore, type TestStore } from '@core/Testing/createTestStore'
import { recordAlerts } from '@core/Testing/recordAlerts'
import { startTestService, type TestService } from '../../../../service/src/Testing/startTestService'
import { createDeckAction, updateDeckAction } from '../Decks/DecksActions'
import { selectDeck } from '../Decks/DecksSelectors'
import {
  closeSessionAction,
  learnUndoAction,
  loadLearningDataAction,
  logCardReviewedAction,
} from '../Learning/LearningActions'
import type { LearningResult } from '../Learning/learningSchemas'
import { getDeckDownloadState } from './downloadState'
import { addToPullingDecksAction, selectPullingDecks } from './OfflineSlice'

jest.mock('@core/Platform/Files', () => ({
  files: jest.requireActual('@core/Testing/createDiskFiles').createDiskFiles(),
}))

let service: TestService
let store: TestStore
let alerts: ReturnType<typeof recordAlerts>
const realFetch = globalThis.fetch

function setConnected(isConnected: boolean) {
  globalThis.fetch = isConnected ? realFetch : () => Promise.reject(new TypeError('No connection'))
  InternetStateManager.getInstance().updateState({
    type: isConnected ? 'wifi' : 'none',
    isInternetReachable: isConnected,
  })
}

beforeAll(async () => {
  alerts = recordAlerts()
  service = await startTestService()
  store = await createTestStore({ service })
  await store.signInGuest()
})
afterEach(() => setConnected(true))
afterAll(async () => {
  alerts.disconnect()
  await store.stop()
  await service.close()
})

async function send(method: string, path: string, body: unknown) {
  const answer = await service.request(method, path, { token: await TokenStorage.get(), body })
  if (answer.status !== 200) throw new Error(`${path}: ${answer.status} ${JSON.stringify(answer.data)}`)
  return answer.data
}

async function createOfflineDeck(cards: number) {
  const { data: deck } = await store.perform(createDeckAction, { name: `Deck of ${cards}` })
  if (!deck) throw new Error('No deck')
  for (let index = 0; index < cards; index++) {
    const fields = { front_side: `Question ${index}`, back_side: 'Answer' }
    const note = { template_id: 'basic', deck_id: deck.id, fields, field_attachments_map: {}, reverse: false }
    await send('POST', 'notes', { note })
  }
  const error = await store.perform(updateDeckAction, {
    deckId: deck.id,
    params: { offline_mode_enabled: true },
  })
  if (error) throw error
  store.dispatch(addToPullingDecksAction({ id: deck.id, force: true }))
  await store.waitUntil(state => selectPullingDecks(state).length === 0)
  return deck.id
}

const getStoredGrades = (deckId: number) =>
  service.db
    .prepare(`
      SELECT card_progresses.card_id AS id, answer FROM review_logs
      JOIN card_progresses ON card_progresses.id = progress_id
      WHERE review_logs.deck_id = ? ORDER BY answered_at, review_logs.id`)
    .all(deckId)
    .map(({ id, answer }) => `${id} ${answer}`)

function getCard({ data, error }: LearningResult) {
  if (data?.errorType !== null) throw error ?? new Error('No card')
  return data.card
}

test('a downloaded deck is studied without a connection, and its grades arrive once', async () => {
  const deckId = await createOfflineDeck(3)
  const deck = selectDeck(deckId)(store.getState())
  expect(deck && (await getDeckDownloadState(deck, []))).toEqual({ state: 'success' })

  setConnected(false)
  const session = { deckId, learnStartTimestamp: Math.floor(Date.now() / 1000) }
  const grade = (result: LearningResult) => {
    const { id: cardId, nextReviewAt } = getCard(result)
    const reviewedCard = { cardId, nextReviewAt, answer: 'good', reviewDurationMs: 1000 } as const
    return store.perform(logCardReviewedAction, { ...session, reviewedCard })
  }
  const first = await store.perform(loadLearningDataAction, session)
  const second = await grade(first)
  const third = await grade(second)
  expect(getCard(await store.perform(learnUndoAction, session)).id).toBe(getCard(second).id)
  await grade(second)
  const end = await grade(third)
  expect(end.data).toMatchObject({ errorType: 'allCardsLearned' })
  expect(selectDeck(deckId)(store.getState())).toMatchObject({ newCardsCount: 0, learntTodayCount: 3 })

  store.dispatch(closeSessionAction({ deckId }))
  setConnected(true)
  while (getStoredGrades(deckId).length < 3) await new Promise(resolve => setTimeout(resolve, 10))
  expect(getStoredGrades(deckId)).toEqual([first, second, third].map(result => `${getCard(result).id} good`))
})
