import '@core/Testing/patience'
import { APIStorage } from '@core/API/APIStorage'
import { TokenStorage } from '@core/API/TokenStorage'
import { SyncStorage } from '@core/Storage/SyncStorage'
import { buildCard } from '@core/Testing/Builders/buildCard'
import { buildDeck } from '@core/Testing/Builders/buildDeck'
import { buildNote } from '@core/Testing/Builders/buildNote'
import { createTestToken } from '@core/Testing/createTestToken'
import { type StubReply, startStubService } from '@core/Testing/startStubService'
import { waitFor } from '@testing-library/react-native'
import { useCardMetadataStore } from './useCardMetadataStore'

const DECK = buildDeck({ id: 7 })
const REVIEWS_COUNT = 26

const createMetadata = (id: string) => ({
  id,
  deckId: 8,
  createdAt: 1,
  nextReviewAt: null,
  learningState: 'good',
  interval: null,
  reviewCount: REVIEWS_COUNT,
  easeFactor: null,
  avgReviewTime: null,
})

/** The intervals contain the card's id, to tell the reviews apart. */
const createReviews = (cardId: string | null) =>
  Array.from({ length: REVIEWS_COUNT }, (_, index) => ({
    answer: 'good',
    time: 1000 - index,
    interval: cardId,
    reviewDurationMs: null,
  }))

let service: Awaited<ReturnType<typeof startStubService>>
/** Holds back requests whose path contains the text until they are released. */
let held: { text: string; release: () => void; until: Promise<void> } | undefined

function hold(text: string) {
  let release = () => {}
  const until = new Promise<void>(resolve => {
    release = resolve
  })
  held = { text, release, until }
  return release
}

function reply(path: string): StubReply {
  const { pathname, searchParams } = new URL(path, 'http://stub')
  if (pathname === '/notes/cards') return { body: [buildCard({ id: 1 }), buildCard({ id: 2 })] }
  if (pathname === '/review_logs') {
    const offset = Number(searchParams.get('offset'))
    return { body: createReviews(searchParams.get('card_progress_id')).slice(offset, offset + 25) }
  }
  const noteId = searchParams.get('note_id')
  return { body: [createMetadata(`${noteId}-a`), createMetadata(`${noteId}-b`)] }
}

beforeAll(async () => {
  service = await startStubService(async ({ path }) => {
    if (held && path.includes(held.text)) await held.until
    return reply(path)
  })
  await SyncStorage.init()
  APIStorage.setApiUrlOverride(service.url)
  await TokenStorage.save(createTestToken({}))
})
beforeEach(() => {
  held = undefined
  useCardMetadataStore.getState().closeCardMetadataBulletin()
})
afterAll(() => service.stop())

const getState = () => useCardMetadataStore.getState()
const waitForHistoryOf = (cardId: string, length = 25) =>
  waitFor(() => {
    expect(getState().reviewHistory).toHaveLength(length)
    expect(getState().reviewHistory?.[0]?.interval).toBe(cardId)
  })

test('an answer for a card or a note that is no longer shown is dropped', async () => {
  const releaseCard = hold('card_progress_id=x-a')
  await getState().showCardMetadataBulletin(buildNote({ id: 'x' }), DECK)
  await waitFor(() => expect(getState().isLoadingReviewHistory).toBe(true))
  getState().setActiveIndex(1)
  await waitForHistoryOf('x-b')
  releaseCard()

  const releaseNote = hold('note_id=y')
  await getState().showCardMetadataBulletin(buildNote({ id: 'y' }), DECK)
  await getState().showCardMetadataBulletin(buildNote({ id: 'z' }), DECK)
  await waitForHistoryOf('z-a')
  releaseNote()
  await new Promise(resolve => setTimeout(resolve, 50))
  expect(getState().getActiveCardMetadata()?.id).toBe('z-a')
  expect(getState().reviewHistory?.[0]?.interval).toBe('z-a')
})

test('the history grows page by page, and a reset starts it anew without a spinner', async () => {
  await getState().showCardMetadataBulletin(buildNote({ id: 'x' }), DECK)
  await waitForHistoryOf('x-a')
  getState().loadMoreReviewHistory()
  getState().loadMoreReviewHistory()
  await waitForHistoryOf('x-a', REVIEWS_COUNT)
  expect(getState().hasMoreReviewHistory).toBe(false)

  const requestsBefore = service.requests.length
  const onSuccess = jest.fn(() => expect(service.requests).toHaveLength(requestsBefore + 1))
  const spinners: boolean[] = []
  const unsubscribe = useCardMetadataStore.subscribe(state => spinners.push(state.isLoadingMetadata))
  await getState().resetProgress(onSuccess)
  await waitForHistoryOf('x-a')
  unsubscribe()

  expect(onSuccess).toHaveBeenCalled()
  expect(spinners).not.toContain(true)
  const [reset] = service.requests.slice(requestsBefore)
  expect(reset).toMatchObject({ method: 'POST', path: 'card_progresses/x-a/reset', body: '{"deck_id":8}' })
})
