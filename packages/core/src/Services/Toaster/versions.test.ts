import { baseCallAPI } from '@core/API/callAPI'
import { Config } from '@core/Config/Config'
import { appInfo } from '@core/Platform/AppInfo'
import { RemoteConfig } from '@core/Services/RemoteConfig/RemoteConfig'
import { REMOTE_CONFIG_DEFAULTS } from '@core/Services/RemoteConfig/remoteConfigDefaults'
import { initAppVersion } from '@core/Storage/AppVersion'
import { clearStorage } from '@core/Storage/clearStorage'
import { SyncStorage } from '@core/Storage/SyncStorage'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'
import { SoftUpdateService, WhatsNewService } from './versions'

jest.mock('@core/API/callAPI', () => ({
  baseCallAPI: jest.fn(async () => ({ error: new Error('Offline') })),
}))

async function start(previous: string | undefined, installed: string, links: Record<string, string> = {}) {
  await clearStorage()
  if (previous) SyncStorage.set(SyncStorageKey.AppVersion, previous)
  jest.replaceProperty(appInfo, 'version', installed)
  initAppVersion()
  const latestAvailableVersionIos = '2.1'
  await RemoteConfig.registerDefaults({
    ...REMOTE_CONFIG_DEFAULTS,
    latestAvailableVersionIos,
    whatsNewVersionsLinksMap: links,
  })
}

type Update = [
  previous: string | undefined,
  installed: string,
  links: Record<string, string>,
  expected?: string,
]

test.each<Update>([
  ['1.2.0', '1.5.0', { '1.3.0': 'c', '1.4.0': 'd' }, 'd'],
  ['1.2.0', '1.5.0', { '1.5.0': 'e', '1.4.0': 'd' }, 'e'],
  ['1.2.0', '1.5.0', { '1.2.0': 'b', '1.6.0': 'f' }, undefined],
  [undefined, '1.5.0', { '1.5.0': 'e' }, undefined],
])('an update from %s to %s, with news %j, shows %s', async (previous, installed, links, expected) => {
  await start(previous, installed, links)
  expect(await WhatsNewService.getWhatsNewLink()).toBe(expected)
  WhatsNewService.markWhatsNewAsShown()
  expect(await WhatsNewService.getWhatsNewLink()).toBeUndefined()
  expect(baseCallAPI).toHaveBeenCalled()
})

test('a newer version in the store is offered until the user has closed the offer', async () => {
  await start('2.0.9', '2.0.9')
  expect(await SoftUpdateService.checkShouldShowSoftUpdate()).toBe(false)
  jest.replaceProperty(Config, 'appStoreId', '1')
  expect(await SoftUpdateService.checkShouldShowSoftUpdate()).toBe(true)
  SoftUpdateService.markSoftUpdateAsShown()
  expect(await SoftUpdateService.checkShouldShowSoftUpdate()).toBe(false)
  await start('2.0.9', '2.1.0')
  expect(await SoftUpdateService.checkShouldShowSoftUpdate()).toBe(false)
})
