import { createTestStore, type TestStore } from '@core/Testing/createTestStore'
import { startTestService, type TestService } from '../../../../service/src/Testing/startTestService'
import { retryDeckUploadAction, uploadDeckAction, uploadDeckCancelAction } from './ImportActions'
import { selectUploadingDecks } from './ImportSelectors'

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

test('each file that cannot be sent has a row of its own, which is tried again or taken away alone', async () => {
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
