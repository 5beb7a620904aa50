import { join } from 'node:path'
import { clearStorage } from '@core/Storage/clearStorage'
import { logInGuestAction } from '@core/Store/Auth/AuthActions'
import { DecksAPI } from '@core/Store/Decks/DecksAPI'
import { ImportAPI } from '@core/Store/Import/ImportAPI'
import { NotesAPI } from '@core/Store/Notes/NotesAPI'
import { startAuthStore } from '@core/Testing/startAuthStore'
import { startStubService } from '@core/Testing/startStubService'
import { BASIC, createTestCollection } from '../../../service/src/Testing/createTestCollection'
import { startTestService, type TestService } from '../../../service/src/Testing/startTestService'
import { APIStorage } from './APIStorage'
import { baseCallAPI } from './callAPI'

/** Forwards requests, but drops the first answer to each change after the service has made it. */
const startBadConnection = (service: TestService) => {
  const lost = new Set<string>()
  return startStubService(async ({ method, path, headers, body }) => {
    const { authorization = '', 'request-id': id } = headers
    const response = await fetch(`${service.address}/${path}`, {
      method,
      headers: {
        'Content-Type': 'application/json',
        Authorization: authorization,
        'REQUEST-ID': String(id),
      },
      body: method === 'GET' ? undefined : body,
    })
    const text = await response.text()
    const isFirst = method !== 'GET' && !lost.has(path)
    lost.add(path)
    return isFirst ? 'break' : { status: response.status, body: text }
  })
}

async function uploadDeckFile() {
  const collection = { types: [BASIC], notes: [{ fields: ['Nile', 'Africa'] }] }
  const file = await createTestCollection(collection, join(service.dataFolder, 'test.sqlite'))
  const { response } = await baseCallAPI(ImportAPI.getDeckImportUploadUrl, 'Rivers.apkg')
  if (!response) throw new Error('There is no place for the file')
  const { url, fields, deck_import_token } = response.data
  const form = new FormData()
  for (const [name, value] of Object.entries(fields)) form.append(name, value)
  form.append('file', new Blob([new Uint8Array(file)]), 'Rivers.apkg')
  await fetch(url, { method: 'POST', body: form })
  return deck_import_token
}

let service: TestService
let connection: Awaited<ReturnType<typeof startBadConnection>>
let store: ReturnType<typeof startAuthStore>

beforeAll(async () => {
  await clearStorage()
  service = await startTestService()
  connection = await startBadConnection(service)
  store = startAuthStore()
  APIStorage.setApiUrlOverride(service.address)
  await new Promise(resolve => store.dispatch(logInGuestAction({ onComplete: resolve })))
  APIStorage.setApiUrlOverride(connection.url)
})
afterAll(async () => {
  store.stop()
  await connection.stop()
  await service.close()
})

test.each([
  [
    'the cards for a topic',
    () =>
      baseCallAPI(NotesAPI.aiPromptBulkCreateNotes, {
        prompt: 'Chemistry',
        cardFormat: 'definition',
        cardsAmount: 5,
      }),
  ],
  ['the cards of a deck file', async () => baseCallAPI(ImportAPI.finalizeDeckImport, await uploadDeckFile())],
])('%s are made once and reach the user, though the first answer was lost', async (_, request) => {
  const countDecks = async () => (await baseCallAPI(DecksAPI.getDecks)).response?.data.decks.length ?? 0
  const before = await countDecks()
  const { response } = await request()
  expect(response?.status).toBe(200)
  expect(await countDecks()).toBe(before + 1)
})
