import { clearStorage } from '@core/Storage/clearStorage'
import { logInGuestAction, signInEmailAction } from '@core/Store/Auth/AuthActions'
import { startAuthStore } from '@core/Testing/startAuthStore'
import { startTestService, type TestService } from '../../../service/src/Testing/startTestService'
import { APIStorage } from './APIStorage'
import { baseCallAPI } from './callAPI'
import { fetchInternalAuthorized } from './fetchInternal'

const mockReload = jest.fn(async () => undefined)
jest.mock('@core/Platform/AppRestart', () => ({ reloadApp: () => mockReload() }))

const loadProviders = () =>
  fetchInternalAuthorized({ path: 'auth_providers', requestInit: { method: 'GET' } })

let service: TestService
let store: ReturnType<typeof startAuthStore>

beforeAll(async () => {
  service = await startTestService()
  await clearStorage()
  APIStorage.setApiUrlOverride(service.address)
  store = startAuthStore()
})
afterAll(async () => {
  store.stop()
  await service.close()
})

test('a session lives until its account is gone', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined)
  await new Promise(resolve => store.dispatch(logInGuestAction({ onComplete: resolve })))
  await store.waitUntil(state => Boolean(state.auth.user))
  const { user, token } = store.getState().auth
  expect(user?.provider).toBe('guest')
  expect((await baseCallAPI(loadProviders)).response?.data).toEqual([])

  const signIn = { email: 'nobody@example.com', password: 'wrong password' }
  const refusal = await new Promise(resolve =>
    store.dispatch(signInEmailAction({ ...signIn, onComplete: resolve })),
  )
  expect(refusal).toMatchObject({ isInternal: true, title: expect.any(String) })
  expect(store.getState().auth.user?.id).toBe(user?.id)

  await service.request('DELETE', `users/${user?.id}`, { token })
  const { error } = await baseCallAPI(loadProviders)
  expect(error).toMatchObject({ status: 401 })
  await store.waitUntil(state => !state.auth.user)
  await new Promise(setImmediate)
  expect(mockReload).toHaveBeenCalledTimes(1)
})
