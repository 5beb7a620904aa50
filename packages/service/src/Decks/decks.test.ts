import { DecksDataSchema } from '@core/Models/Deck'
import { LightHierarchySchema } from '@core/Models/Hierarchy'
import { assert } from 'superstruct'
import { startTestService, type TestService } from '../Testing/startTestService.ts'

let service: TestService
let token: string

beforeEach(async () => {
  service = await startTestService()
  token = await service.signUpGuest()
})
afterEach(() => service.close())

test('decks', async () => {
  const created = await service.request('POST', 'decks', { token, body: { deck: { name: 'Biology' } } })
  assert(created.data, DecksDataSchema)
  const { id } = created.data.decks[0] ?? { id: 0 }
  const child = await service.request('POST', 'decks', {
    token,
    body: { deck: { name: 'Cells', parent_id: id } },
  })
  assert(child.data, DecksDataSchema)
  const light = await service.request('GET', 'decks/light_collection', { token })
  assert(light.data, LightHierarchySchema)
  console.log(JSON.stringify(child.data, null, 1), JSON.stringify(light.data))
})
