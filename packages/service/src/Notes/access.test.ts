import { createTestStudent, type TestStudent } from '../Testing/createTestStudent.ts'
import { startTestService, type TestService } from '../Testing/startTestService.ts'

let service: TestService
let owner: TestStudent
let stranger: TestStudent

beforeAll(async () => {
  service = await startTestService({ publishesAtOnce: true })
  owner = await createTestStudent(service)
  stranger = await createTestStudent(service)
})
afterAll(() => service.close())

const readTables = () =>
  ['notes', 'cards', 'card_progresses', 'review_logs'].map(table =>
    service.db.prepare(`SELECT * FROM ${table} ORDER BY id`).all(),
  )

test('a stranger with the right ids reads nothing and changes nothing', async () => {
  const deck = await owner.createDeck()
  const foreignDeck = await stranger.createDeck()
  const note = await owner.addNote(deck, { front: 'Secret' })
  const [{ card }] = (await owner.getNextCards(deck, 1)).cards
  await owner.answer(deck, 1, card.id, 'good')
  const [{ id: progress }] = await owner.send(
    'GET',
    `card_progresses/metadata?note_id=${note.id}&deck_id=${deck}`,
  )
  const fields = { front_side: 'Mine now', back_side: '' }
  const base = { fields: { front_side: 'Guessed', back_side: '' } }
  const ids = [note.id]

  const requests: [string, string, unknown?][] = [
    ['GET', `notes?deck_id=${deck}`],
    ['GET', `notes/cards?deck_id=${deck}&ids=${note.id}`],
    ['GET', `notes/cards?deck_id=${foreignDeck}&ids=${note.id},${card.id}`],
    ['GET', `notes/find_duplicates?deck_id=${deck}&query=Secret`],
    ['GET', `v2/learning/cards?deck_id=${deck}&limit=7&learn_session_start_timestamp=1`],
    ['GET', `offline/sync?deck_id=${deck}&force=true`],
    ['GET', `card_progresses/metadata?note_id=${note.id}&deck_id=${foreignDeck}`],
    ['GET', `review_logs?card_progress_id=${progress}&deck_id=${foreignDeck}`],
    ['POST', 'notes', { note: { deck_id: deck, template_id: 'basic', fields } }],
    ['PUT', `notes/${note.id}`, { deck_id: foreignDeck, fields }],
    ['PUT', `notes/${note.id}`, { deck_id: foreignDeck, fields, base }],
    ['PUT', `cards/${card.id}?learn_session_start_timestamp=1`, { deck_id: foreignDeck, fields }],
    ['DELETE', `cards/${card.id}/suspend?deck_id=${foreignDeck}&learn_session_start_timestamp=1`],
    ['DELETE', `learning/undo?deck_id=${deck}&learn_session_start_timestamp=1`],
    ['POST', `card_progresses/${progress}/reset`, { deck_id: foreignDeck }],
    ['POST', 'notes/bulk_move', { ids, deck_id: deck, destination_deck_id: foreignDeck }],
    ['POST', 'notes/bulk_move', { ids, deck_id: foreignDeck, destination_deck_id: foreignDeck }],
    ['POST', 'notes/bulk_duplicate', { ids, deck_id: foreignDeck, destination_deck_id: foreignDeck }],
    ['POST', 'notes/bulk_freeze', { ids, deck_id: foreignDeck }],
    ['DELETE', 'notes/bulk_destroy', { ids, deck_id: foreignDeck }],
    ['DELETE', 'notes/bulk_destroy', { ids, deck_id: deck, select_all: true }],
    [
      'POST',
      'offline/sync',
      {
        changes: {
          reviewed: [
            { created_at: 5, deck_id: deck, card_id: String(card.id), answer: 'easy', review_duration_ms: 1 },
          ],
        },
      },
    ],
  ]
  const before = readTables()
  for (const [method, path, body] of requests) {
    const { status, data } = await stranger.request(method, path, body)
    const isEmpty = JSON.stringify(data).match(/^(\[\]|\{"notesIds":\[\]\}|\{\})$/)
    expect([method, path, status >= 400 || isEmpty !== null]).toEqual([method, path, true])
    expect(status).not.toBe(500)
    expect(JSON.stringify(data)).not.toContain('Secret')
  }
  const answer = await stranger.answer(foreignDeck, 1, card.id, 'good')
  expect(answer.status).toBe(404)
  await stranger.waitForJobs()
  expect(readTables()).toEqual(before)
})

test('members of a shared deck study it on their own and edit it only as editors', async () => {
  const deck = await owner.createDeck('Shared')
  await owner.addNotes(deck, 3)
  await owner.send('PUT', `decks/${deck}`, { deck: { sharing_enabled: true } })
  const { sharingToken } = await owner.getDeck(deck)
  await stranger.send('POST', 'deck_collaborators', { user_id: stranger.id, sharing_token: sharingToken })

  const [{ card }] = (await stranger.getNextCards(deck, 1)).cards
  await stranger.answer(deck, 1, card.id, 'easy')
  await stranger.send('POST', 'notes/bulk_freeze', { ids: [], select_all: true, deck_id: deck })
  expect(await stranger.getDeck(deck)).toMatchObject({
    totalCardsCount: 3,
    frozenCardsCount: 3,
    learntTodayCount: 1,
  })
  expect(await owner.getDeck(deck)).toMatchObject({
    newCardsCount: 3,
    frozenCardsCount: 0,
    learntTodayCount: 0,
  })

  const edit = { deck_id: deck, fields: { front_side: 'Better', back_side: '' } }
  expect((await stranger.request('PUT', `notes/${card.libraryNoteId}`, edit)).status).toBe(403)
  const { deckCollaborators } = await owner.send(
    'GET',
    `deck_collaborators?deck_id=${deck}&offset=0&limit=100`,
  )
  await owner.send('PUT', `deck_collaborators/${deckCollaborators[0].id}`, { role: 'editor' })
  expect((await stranger.request('PUT', `notes/${card.libraryNoteId}`, edit)).status).toBe(200)
  await stranger.addNote(deck)
  expect(await owner.getDeck(deck)).toMatchObject({ totalCardsCount: 4 })
})

test('a member who removes a card finds its note in no list, and the owner keeps it', async () => {
  const deck = await owner.createDeck('Words')
  await owner.addNotes(deck, 2)
  await owner.send('PUT', `decks/${deck}`, { deck: { sharing_enabled: true } })
  const { sharingToken } = await owner.getDeck(deck)
  await stranger.send('POST', 'deck_collaborators', { user_id: stranger.id, sharing_token: sharingToken })
  const [{ card }] = (await stranger.getNextCards(deck, 1)).cards
  await stranger.send('DELETE', `cards/${card.id}/suspend?deck_id=${deck}`)
  for (const order of ['created_at', 'alphabetical', 'next_review_at']) {
    const path = `notes?deck_id=${deck}&sort_by=${order}`
    const counts = [await stranger.send('GET', path), await owner.send('GET', path)].map(list => list.length)
    expect([order, counts]).toEqual([order, [1, 2]])
  }
  const own = await stranger.createDeck('Own')
  expect(await stranger.send('DELETE', `decks/${deck}/remove_shared_deck`)).toEqual({ deckId: deck })
  expect(await owner.getDeck(deck)).toMatchObject({ totalCardsCount: 2 })
  expect(await stranger.getDeck(own)).toMatchObject({ name: 'Own' })
})

const PICTURE = Buffer.from('89504e470d0a1a0a0000000d49484452000000010000000108020000', 'hex')

/** Leaves something in most tables. Only the names differ from person to person. */
async function settleIn(person: TestStudent, name: string) {
  const user = { email: `${name}@example.com`, password: 'analytical engine' }
  const account = await person.send('POST', 'authentication/register_with_email_and_pass', { user })
  person.token = account.token
  const avatar = `data:image/png;base64,${PICTURE.toString('base64')}`
  await person.send('PUT', `users/${person.id}`, { user: { username: name, avatar } })
  const deck = await person.createDeck('Words')
  const part = await person.createDeck('Part', { parent_id: deck })
  const old = await person.createDeck('Old')
  for (const id of [deck, part, old]) await person.addNotes(id, 3)
  await person.addNote(deck, {
    front: Array.from({ length: 20 }, (_, index) => `{{c${index + 1}::a}}`).join(' '),
  })
  const description = 'All about words, for everybody'
  await person.request('POST', `decks/${deck}/publish`, { name: 'Words', description })
  await person.waitForJobs()
  await person.send('PUT', `decks/${deck}`, { deck: { sharing_enabled: true, offline_mode_enabled: true } })
  const headers = { 'DEVICE-ID': 'phone' }
  const path = `offline/sync?deck_id=${deck}&force=false`
  await service.request('GET', path, { token: person.token, now: person.now, headers })
  for (const { card } of (await person.getNextCards(deck, 1)).cards)
    await person.answer(deck, 1, card.id, 'easy')
  await person.send('DELETE', `learning/undo?deck_id=${deck}&learn_session_start_timestamp=1`)
  await person.request('POST', `decks/${old}/archive`)
  const folder = await person.send('POST', 'folders', { name: 'Folder', color: 'blue' })
  return { user, deck, part, old, folder: folder.id }
}

test('whatever one person does, everything of others stays as it is', async () => {
  const readRows = () =>
    service.db
      .prepare(`
        SELECT name FROM sqlite_schema
        WHERE type = 'table' AND (sql LIKE '%user_id%' OR name IN ('users', 'decks', 'notes', 'cards', 'library_decks'))`)
      .all()
      .flatMap(({ name }) =>
        service.db
          .prepare(`SELECT * FROM ${name}`)
          .all()
          .map(row => `${name} ${JSON.stringify(row)}`),
      )
  await settleIn(await createTestStudent(service), 'ada')
  const before = readRows()

  const eve = await createTestStudent(service)
  const { user, deck, part, old, folder } = await settleIn(eve, 'eve')
  const guest = await createTestStudent(service)
  await guest.addNote(await guest.createDeck('Of a guest'))
  await guest.send('POST', 'authentication/register_with_email_and_pass', { user })
  const { sharingToken, publicDeck } = await eve.getDeck(deck)
  for (const { id, send } of [await createTestStudent(service), await createTestStudent(service)]) {
    await send('POST', 'deck_collaborators', { user_id: id, sharing_token: sharingToken })
    await send('POST', 'library/clone_deck', { deck_id: publicDeck.id })
  }
  const { deckCollaborators } = await eve.send('GET', `deck_collaborators?deck_id=${deck}`)
  const [{ id: note }] = await eve.send('GET', `notes?deck_id=${deck}`)
  const changes: [string, string, unknown?][] = [
    ['DELETE', `deck_collaborators/${deckCollaborators[0].id}`],
    ['PUT', `notes/${note}`, { deck_id: deck, fields: { front_side: '{{c1::New}}', back_side: '' } }],
    ['PUT', `folders/${folder}`, { name: 'New' }],
    ['POST', `decks/${deck}/duplicate`],
    ['POST', 'streaks/current_day_streak_shown'],
    ['PUT', `users/${eve.id}`, { user: { timezone_offset: 300 } }],
    ['PUT', `decks/${deck}`, { deck: { name: 'New', sharing_enabled: false, shuffle_cards_enabled: true } }],
    ['POST', `decks/${old}/restore`],
    ['POST', `decks/reorder?deck_ids=${old}%2C${deck}`],
    ['POST', `decks/move_deck?deck_id=${old}&folder_id=${folder}`],
    ['POST', `decks/move_deck?deck_id=${part}`],
    ['PUT', `decks/${part}`, { deck: { algorithm_preset: 'speed_learning' } }],
    ['POST', `decks/${deck}/reset_progress`],
    ['POST', 'notes/bulk_freeze', { ids: [], select_all: true, deck_id: deck }],
    ['DELETE', 'notes/bulk_destroy', { ids: [], select_all: true, deck_id: part }],
    ['DELETE', `decks/${part}`],
    ['DELETE', `decks/${deck}`],
    ['DELETE', `folders/${folder}?with_decks=true`],
    ['DELETE', `users/${eve.id}`],
  ]
  for (const [method, path, body] of changes) {
    const { status } = await eve.request(method, path, body)
    expect([path, status < 300]).toEqual([path, true])
    await eve.waitForJobs()
  }
  const after = new Set(readRows())
  expect(before.filter(row => !after.has(row))).toEqual([])
})
