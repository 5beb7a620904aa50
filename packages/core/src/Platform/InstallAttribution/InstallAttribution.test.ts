import { Config } from '@core/Config/Config'
import { InstallAttribution } from '.'

let mockReceive: (link: { deepLinkStatus: string; data?: { deep_link_value?: string } }) => void
let mockReceiveFromAirbridge: (link: string) => void

jest.mock('react-native-appsflyer', () => ({
  default: {
    onDeepLink: (callback: typeof mockReceive) => {
      mockReceive = callback
    },
    initSdk: async () => '',
  },
}))
jest.mock('airbridge-react-native-sdk', () => ({
  Airbridge: {
    setOnDeeplinkReceived: (callback: typeof mockReceiveFromAirbridge) => {
      mockReceiveFromAirbridge = callback
    },
  },
}))

const find = (deep_link_value: string) => mockReceive({ deepLinkStatus: 'FOUND', data: { deep_link_value } })

test('the link of an advertisement waits until the app is open, and the latest one counts', async () => {
  jest.replaceProperty(Config, 'appsFlyer', { devKey: 'key' })
  await InstallAttribution.start()
  for (const link of ['tavo://library', 'tavo://shared_deck/abc', 'https://elsewhere.example']) find(link)
  mockReceive({ deepLinkStatus: 'NOT_FOUND' })

  const open = jest.fn()
  const stop = InstallAttribution.listen(open)
  expect(open.mock.calls).toEqual([['/shared_deck/abc']])
  find('tavo://decks')
  stop()
  InstallAttribution.listen(open)
  expect(open.mock.calls).toEqual([['/shared_deck/abc'], ['/decks']])
})

test('links of Airbridge open the app too', async () => {
  jest.replaceProperty(Config, 'hasAirbridgeInApps', true)
  await InstallAttribution.start()
  const open = jest.fn()
  InstallAttribution.listen(open)
  mockReceiveFromAirbridge('tavo://library/deck/42/some-title')
  expect(open.mock.calls).toEqual([['/library/deck/42/some-title']])
})
