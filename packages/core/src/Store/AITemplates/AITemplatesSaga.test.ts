import { createTestStore, type TestStore } from '@core/Testing/createTestStore'
import { startTestService, type TestService } from '../../../../service/src/Testing/startTestService'
import { selectAITemplates } from './AITemplatesSelectors'
import {
  applyAITemplateAction,
  createAITemplateAction,
  deleteAITemplateAction,
  updateAITemplateAction,
} from './AITemplatesSlice'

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

test('a new template comes first, and an overtaken request ends without a message', async () => {
  const { data } = await store.perform(createAITemplateAction, { name: 'Mine', prompt: 'Shorten it' })
  if (!data) throw new Error('There is no template')
  expect(selectAITemplates(store.getState())[0]).toEqual(data)

  const note = {
    fields: { front_side: 'dog', back_side: '' },
    baseFieldAttachmentsMap: {},
    isReverseModeEnabled: false,
  }
  const overtaken = store.perform(applyAITemplateAction, { id: data.id, ...note })
  const latest = await store.perform(applyAITemplateAction, { id: data.id, ...note })
  expect((await overtaken).error?.message).toBe('')
  expect(latest.error?.message).toBe('None is connected to this service.')

  await store.perform(deleteAITemplateAction, { id: data.id })
  expect(selectAITemplates(store.getState())).not.toContainEqual(data)
})

test.each([
  ['deleted', deleteAITemplateAction],
  ['changed', updateAITemplateAction],
])('a template that another device has deleted leaves the list when it is %s here', async (_, action) => {
  const text = { name: 'Gone', prompt: 'Shorten it' }
  const { data } = await store.perform(createAITemplateAction, text)
  if (!data) throw new Error('There is no template')
  await service.request('DELETE', `ai_note_templates/${data.id}`, { token: store.getState().auth.token })
  await new Promise(onComplete => store.dispatch(action({ ...text, id: data.id, onComplete })))
  expect(selectAITemplates(store.getState())).not.toContainEqual(data)
})
