import { openSQLDatabase } from '@core/Platform/SQLite'
import type { SQLDatabase } from '@core/Platform/SQLite/types'
import { buildSyncCard } from '@core/Testing/Builders/buildSyncCard'
import { openCardDatabase } from './cardDatabase'
import {
  createCards,
  getCard,
  getCardsAvailableToStudy,
  getNextCard,
  getNextCardAppearsAt,
  getTopCounters,
  updateCards,
} from './cards'
import { createReviewLog, deleteLastReviewLog, deleteReviewLogs, getReviewLogs } from './reviewLogs'
import { DB_NAME, SCHEMA_MIGRATIONS } from './schema'

const DECK = 1
const NOW = Math.floor(Date.now() / 1000)
const DAY = 24 * 60 * 60

let database: SQLDatabase
let users = 0
beforeEach(async () => {
  users += 1
  database = await openCardDatabase(`user${users}`)
})

const answer = (cardId: string) =>
  createReviewLog(database, { deckId: DECK, cardId, answer: 'good', reviewDurationMs: 900 })

test('data of older versions is kept and repaired', async () => {
  const name = `${DB_NAME}-old.db`
  const old = await openSQLDatabase(name)
  const [firstVersion = ''] = SCHEMA_MIGRATIONS
  await old.transaction(async ({ execute, query }) => {
    await execute(`${firstVersion}; PRAGMA user_version = 1`)
    await query(`INSERT INTO review_log VALUES ('a', '7', ${DECK}, 'easy', 5)`)
    await query(
      `INSERT INTO cards VALUES ('7', ?1, ?1, '{}', ?2, '{}', 1, 0, 0, '{"type":"cloze","index":2}', 'new', 'note', NULL,
        'basic', 1, 1, 'spacedRepetition', '[]', '[]', 0)`,
      JSON.stringify({ tts: '', rawHtml: 'Old', preview: '' }),
      JSON.stringify({ title: ['12', 7], picture: [{ id: 8, io: { hideAll: true, masks: [] } }] }),
    )
  })

  await openCardDatabase('old')
  // As at the second start after the update.
  const opened = await openCardDatabase('old')
  expect(await getReviewLogs(opened)).toMatchObject([{ cardId: '7', answer: 'easy', created_at: 5 }])
  const noMasks = { hideAll: false, masks: [] }
  expect(await getCard(opened, '7')).toMatchObject({
    front: { rawHtml: 'Old' },
    hasAudio: true,
    label: { type: 'cloze', index: 2 },
    nextReviewAt: null,
    fieldAttachmentsMap: {
      title: [
        { id: '12', io: noMasks },
        { id: 7, io: noMasks },
      ],
      picture: [{ id: 8, io: { hideAll: true, masks: [] } }],
    },
  })
})

test('a card with values that only a newer app knows is studied all the same', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined)
  const card = buildSyncCard({ id: 'new' })
  Object.assign(card.front, { hint: 'Later' })
  await createCards(database, [card])
  expect(await getNextCard(database, DECK)).toMatchObject({ id: 'new', front: card.front })
  jest.restoreAllMocks()
})

test('cards come by state, then by date, then by id', async () => {
  const cards = [
    buildSyncCard({ id: 'new' }),
    buildSyncCard({ id: '9', learningState: 'learning', nextReviewAt: NOW - DAY }),
    buildSyncCard({ id: '10', learningState: 'learning', nextReviewAt: NOW - DAY }),
    buildSyncCard({ id: 'undated', learningState: 'learning' }),
    buildSyncCard({ id: 'mastered', learningState: 'graduated', nextReviewAt: NOW - 5 }),
    buildSyncCard({ id: 'later', learningState: 'graduated', nextReviewAt: NOW + DAY }),
    buildSyncCard({ id: 'elsewhere', rootDeckId: 2 }),
  ]
  await createCards(database, cards)
  expect(await getNextCardAppearsAt(database, DECK)).toBeNull()
  expect(await getTopCounters(database, DECK)).toEqual([1, 3, 1, 0, 1])

  const order: string[] = []
  for (let card = await getNextCard(database, DECK); card; card = await getNextCard(database, DECK)) {
    order.push(card.id)
    await answer(card.id)
  }
  expect(order).toEqual(['mastered', 'undated', '10', '9', 'new'])
  expect(await getNextCardAppearsAt(database, DECK)).toBe(NOW + DAY)
  expect((await getReviewLogs(database)).map(({ cardId }) => cardId)).toEqual(order)
})

test('shuffling mixes only the cards with the state that comes first', async () => {
  const states = ['new', 'learning'] as const
  const cards = states.flatMap(learningState =>
    [1, 2, 3].map(number => buildSyncCard({ id: `${learningState}${number}`, learningState })),
  )
  await createCards(database, cards)
  const ids = new Set<string | undefined>()
  for (let round = 0; round < 60; round++) ids.add((await getNextCard(database, DECK, true))?.id)
  expect([...ids].sort()).toEqual(['learning1', 'learning2', 'learning3'])
})

test('a grade that is taken back leaves the card as it was', async () => {
  const cards = [
    buildSyncCard({ id: 'new' }),
    buildSyncCard({ id: 'dated', learningState: 'learning', nextReviewAt: NOW }),
  ]
  await createCards(database, cards)
  const before = await database.query('SELECT * FROM cards')
  await answer('new')
  await answer('dated')
  expect(await getCardsAvailableToStudy(database, DECK)).toEqual([])
  expect(await deleteLastReviewLog(database, DECK)).toBe('dated')
  expect(await deleteLastReviewLog(database, DECK)).toBe('new')
  expect(await deleteLastReviewLog(database, DECK)).toBeUndefined()
  expect(await database.query('SELECT * FROM cards')).toEqual(before)
})

test('the latest grade is taken back, also when the clock was set back since an earlier one', async () => {
  await createCards(database, [buildSyncCard({ id: 'earlier' }), buildSyncCard({ id: 'latest' })])
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + DAY * 1000)
  await answer('earlier')
  clock.mockRestore()
  await answer('latest')
  expect(await deleteLastReviewLog(database, DECK)).toBe('latest')
})

test('an answered card returns with another date, once the service has the answer', async () => {
  const cards = Array.from({ length: 250 }, (_, index) => buildSyncCard({ id: `${index}` }))
  await createCards(database, cards)
  expect(await getTopCounters(database, DECK, 20)).toEqual([20, 0, 0, 0, 20])
  expect(await getCardsAvailableToStudy(database, DECK, 20)).toHaveLength(20)

  await answer('3')
  await answer('4')
  await updateCards(database, [
    buildSyncCard({ id: '3' }),
    buildSyncCard({ id: '4', nextReviewAt: NOW }),
    buildSyncCard({ id: 'unknown' }),
  ])
  const getIds = async () => (await getCardsAvailableToStudy(database, DECK)).map(({ id }) => id)
  expect(await getIds()).toHaveLength(248)
  await deleteReviewLogs(database, await getReviewLogs(database))
  expect(await getIds()).toHaveLength(249)
  expect(await getIds()).toContain('4')
})

test('readers wait for a transaction, and a failed one leaves nothing', async () => {
  const isWritten = database.transaction(async connection => {
    await createCards(connection, [buildSyncCard({ id: 'half' })])
    await connection.query('INSERT INTO nowhere VALUES (1)')
  })
  const seen = getCard(database, 'half')
  await expect(isWritten).rejects.toThrow('nowhere')
  expect(await seen).toBeUndefined()
})
