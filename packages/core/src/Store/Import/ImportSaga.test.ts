import { baseCallAPI } from '@core/API/callAPI'
import { createTestStore, type TestStore } from '@core/Testing/createTestStore'
import { startTestService, type TestService } from '../../../../service/src/Testing/startTestService'
import { waitUntil } from '../../../../service/src/Testing/waitUntil'
import { DecksAPI } from '../Decks/DecksAPI'
import { retryDeckUploadAction, uploadDeckAction, uploadDeckCancelAction } from './ImportActions'
import { selectUploadingDecks } from './ImportSelectors'
import { uploadDeckFile } from './uploadDeckFile'

jest.mock('./uploadDeckFile', () => {
  const actual = jest.requireActual('./uploadDeckFile')
  return { uploadDeckFile: jest.fn(actual.uploadDeckFile) }
})

let service: TestService
let store: TestStore

beforeAll(async () => {
  service = await startTestService()
  store = await createTestStore({ service })
  await store.signInGuest()
})
afterAll(async () => {
  await store.stop()
  await service.close()
})

test('each file that could not be sent has a row of its own, and is retried or removed alone', async () => {
  const getUploads = () => selectUploadingDecks(store.getState())
  const upload = (name: string, size: number) =>
    store.dispatch(uploadDeckAction({ file: { uri: `file://${name}`, name, size }, location: 'dropzone' }))
  const MB = 1024 * 1024
  upload('notes.zip', 1)
  upload('birds.apkg', 500 * MB + 1)
  await store.waitUntil(() => getUploads().every(({ failure }) => failure))
  const [refused, tooBig] = getUploads()
  expect(refused?.failure).toEqual({
    reason: 'unknown',
    customMessage: 'Unsupported file format. Please try again.',
  })
  expect(tooBig?.failure).toEqual({ reason: 'tooBig' })

  if (!refused || !tooBig) throw new Error('There are no uploads')
  store.dispatch(retryDeckUploadAction(refused))
  expect(getUploads().map(({ fileName }) => fileName)).toEqual(['birds.apkg', 'notes.zip'])
  store.dispatch(uploadDeckCancelAction(tooBig.jobId))
  expect(getUploads()).toMatchObject([{ fileName: 'notes.zip', location: 'dropzone' }])
})

test('an import that was cancelled while the service read the file leaves no deck', async () => {
  const answer = Promise.withResolvers<Awaited<ReturnType<typeof uploadDeckFile>>>()
  jest.mocked(uploadDeckFile).mockReturnValueOnce(answer.promise)
  const file = { uri: 'file://fish.apkg', name: 'fish.apkg', size: 1 }
  store.dispatch(uploadDeckAction({ file, location: 'dropzone' }))
  const upload = selectUploadingDecks(store.getState()).find(({ fileName }) => fileName === file.name)
  if (!upload) throw new Error('There is no upload')
  store.dispatch(uploadDeckCancelAction(upload.jobId))

  answer.resolve(await baseCallAPI(DecksAPI.createDeck, 'Fish'))
  const countDecks = () => service.db.prepare('SELECT count(*) AS count FROM decks').get()?.count
  await waitUntil(() => countDecks() === 0)
  expect(store.getState().decks.decks).toEqual([])
})
