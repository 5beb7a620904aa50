import NetInfo, { type NetInfoState } from '@react-native-community/netinfo'
import { subscribeToNetwork } from '.'
import { subscribeToNetwork as subscribeInBrowser } from './index.web'
import type { NetworkReport } from './types'

function answer(service: string) {
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => {
    if (service === 'silent') throw new TypeError('Failed to fetch')
    return service === 'answering' ? new Response(null, { status: 204 }) : new Response('<html>')
  })
}

test.each([
  { browser: 'online', service: 'silent', type: 'wifi' },
  { browser: 'offline', service: 'answering', type: 'wifi' },
  { browser: 'offline', service: 'silent', type: 'none' },
  { browser: 'offline', service: "public network's", type: 'none' },
])('$browser browser, $service service: $type', async ({ browser, service, type }) => {
  Object.defineProperty(navigator, 'onLine', { value: browser === 'online', configurable: true })
  Object.assign(window, { addEventListener: jest.fn(), removeEventListener: jest.fn() })
  answer(service)
  const report = await new Promise(subscribeInBrowser)
  expect(report).toEqual({ type, isInternetReachable: type === 'wifi' })
})

test('a network that blocks the test page of phones counts as connected as soon as the service answers', async () => {
  jest.useFakeTimers()
  const reports: NetworkReport['isInternetReachable'][] = []
  subscribeToNetwork(({ isInternetReachable }) => reports.push(isInternetReachable))
  const change = jest.mocked(NetInfo.addEventListener).mock.lastCall?.[0]
  const state = { type: 'wifi', isConnected: true, isInternetReachable: false } as NetInfoState

  answer('silent')
  change?.(state)
  await jest.advanceTimersByTimeAsync(5000)
  expect(reports).toEqual([false])
  answer('answering')
  await jest.advanceTimersByTimeAsync(10_000)
  expect(reports).toEqual([false, true])

  // The answer for one network does not apply to the next.
  change?.(state)
  change?.({ ...state, type: 'none', isConnected: false } as NetInfoState)
  await jest.advanceTimersByTimeAsync(10_000)
  expect(reports).toEqual([false, true, false, false])
})
