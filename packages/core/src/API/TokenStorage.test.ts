import { SyncStorageKey } from '@core/Storage/SyncStorageKey'
import { createTestToken } from '@core/Testing/createTestToken'
import { SessionIdentity } from './SessionIdentity'
import { TokenStorage } from './TokenStorage'

jest.mock('@core/Platform/SecureStore', () => jest.requireActual('@core/Platform/SecureStore/index.web'))

test("a browser's full store keeps the user's older token, and never another user's", async () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined)
  const entries = new Map<string, string>()
  let isFull = false
  const localStorage = {
    getItem: (name: string) => entries.get(name) ?? null,
    removeItem: (name: string) => void entries.delete(name),
    setItem: (name: string, value: string) => {
      if (isFull) throw new Error('QuotaExceededError')
      entries.set(name, value)
    },
  }
  Object.defineProperty(window, 'localStorage', { value: localStorage, configurable: true })
  const [guest, renewed, ada] = [{ id: 1 }, { id: 1, name: 'renewed' }, { id: 2 }].map(createTestToken)

  await TokenStorage.save(guest)
  isFull = true
  await TokenStorage.save(renewed)
  expect(await TokenStorage.get()).toBe(renewed)
  expect(entries.get(SyncStorageKey.NativeAccessToken)).toBe(guest)

  await TokenStorage.save(ada)
  expect(await TokenStorage.get()).toBe(ada)
  expect(entries.size).toBe(0)
})

test('a request that reads the token while its user signs out gets none, and leaves the user signed out', async () => {
  await TokenStorage.save(createTestToken({ id: 3 }))
  const [token] = await Promise.all([TokenStorage.get(), TokenStorage.delete()])
  expect(token).toBeUndefined()
  expect(SessionIdentity.getCurrent().userId).toBeUndefined()
})
