import { subscribeToNetwork } from './index.web'

test.each([
  { browser: 'online', service: 'silent', type: 'wifi' },
  { browser: 'offline', service: 'answering', type: 'wifi' },
  { browser: 'offline', service: 'silent', type: 'none' },
])('$browser browser, $service service: $type', async ({ browser, service, type }) => {
  Object.defineProperty(navigator, 'onLine', { value: browser === 'online', configurable: true })
  Object.assign(window, { addEventListener: jest.fn(), removeEventListener: jest.fn() })
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => {
    if (service === 'silent') throw new TypeError('Failed to fetch')
    return new Response()
  })
  const report = await new Promise(subscribeToNetwork)
  expect(report).toEqual({ type, isInternetReachable: type === 'wifi' })
})
