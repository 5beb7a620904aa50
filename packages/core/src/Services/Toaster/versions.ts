import { APIStorage } from '@core/API/APIStorage'
import { baseCallAPI } from '@core/API/callAPI'
import { createPath } from '@core/API/createPath'
import { fetchInternalAuthorized } from '@core/API/fetchInternal'
import { IS_ANDROID } from '@core/Platform/Flags'
import { getStoreURL } from '@core/Services/Links/openStoreURL'
import { RemoteConfig } from '@core/Services/RemoteConfig/RemoteConfig'
import { getAppVersion, getPreviousOpenAppVersion } from '@core/Storage/AppVersion'
import { SyncStorage } from '@core/Storage/SyncStorage'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'
import compare from 'semver/functions/compare'
import gt from 'semver/functions/gt'
import lt from 'semver/functions/lt'
import { boolean, type } from 'superstruct'

/** Completes versions in the remote settings, which are typed by hand: "1.5" becomes "1.5.0". */
export function fixVersionIfNeeded(version: string): string {
  const parts = version.split('.')
  return parts.length >= 3 ? version : [...parts, '0', '0'].slice(0, 3).join('.')
}

const getInstalledVersion = () => fixVersionIfNeeded(getAppVersion())
const checkIsStaging = () => APIStorage.getEnvironment() === 'staging'
const waitForRemoteConfig = () => new Promise<void>(resolve => RemoteConfig.runAfterInit(resolve))

function getLatestAvailableVersionKey() {
  if (checkIsStaging()) {
    return IS_ANDROID ? 'stagingLatestAvailableVersionAndroid' : 'stagingLatestAvailableVersionIos'
  }
  return IS_ANDROID ? 'latestAvailableVersionAndroid' : 'latestAvailableVersionIos'
}

export const SoftUpdateService = {
  async checkShouldShowSoftUpdate(): Promise<boolean> {
    if (!getStoreURL()) return false
    if (SyncStorage.getRecordBool(SyncStorageKey.SoftUpdateShownVersions, getAppVersion())) return false
    await waitForRemoteConfig()
    const latest = RemoteConfig.getString(getLatestAvailableVersionKey())
    return gt(fixVersionIfNeeded(latest), getInstalledVersion())
  },
  markSoftUpdateAsShown: () =>
    SyncStorage.setRecordBool(SyncStorageKey.SoftUpdateShownVersions, getAppVersion(), true),
}

const EventsCheckShownAPIResponseSchema = type({ eventShown: boolean() })

/** Events that each account should see only once, on any device. */
export const EventsAPI = {
  markEventAsShown: (event_hash: string) =>
    fetchInternalAuthorized({
      path: 'events',
      requestInit: { method: 'POST', body: JSON.stringify({ event_hash }) },
    }),
  checkEventHasBeenShown: (event_hash: string) =>
    fetchInternalAuthorized({
      path: createPath('events/check', { event_hash }),
      requestInit: { method: 'GET' },
      schema: EventsCheckShownAPIResponseSchema,
    }),
}

const createRemoteEventKey = (version: string) => `whats_new_${fixVersionIfNeeded(version)}`
const markVersion = (version: string) =>
  SyncStorage.setRecordBool(SyncStorageKey.WhatsNewShownVersions, version, true)

async function checkVersionHasBeenShown(version: string): Promise<boolean> {
  if (SyncStorage.getRecordBool(SyncStorageKey.WhatsNewShownVersions, version)) return true
  const { response } = await baseCallAPI(EventsAPI.checkEventHasBeenShown, createRemoteEventKey(version))
  if (response?.data.eventShown) markVersion(version)
  return response?.data.eventShown ?? false
}

const getLinks = () =>
  RemoteConfig.getJSON(checkIsStaging() ? 'stagingWhatsNewVersionsLinksMap' : 'whatsNewVersionsLinksMap') ??
  {}

export const WhatsNewService = {
  /** The page about this version, or about the newest one that was skipped since the last start. */
  async getWhatsNewLink(): Promise<string | undefined> {
    await waitForRemoteConfig()
    const previous = getPreviousOpenAppVersion()
    // A new installation has no earlier version.
    if (previous === undefined) {
      WhatsNewService.markWhatsNewAsShown()
      return undefined
    }
    const current = getInstalledVersion()
    if (await checkVersionHasBeenShown(current)) return undefined
    const links = getLinks()
    if (links[current]) return links[current]
    const skipped = Object.keys(links)
      .filter(version => lt(version, current) && gt(version, fixVersionIfNeeded(previous)))
      .sort(compare)
      .at(-1)
    return skipped && !(await checkVersionHasBeenShown(skipped)) ? links[skipped] : undefined
  },

  async getLatestWhatsNewLink(): Promise<string | undefined> {
    await waitForRemoteConfig()
    const links = getLinks()
    return links[Object.keys(links).sort(compare).at(-1) ?? '']
  },

  markWhatsNewAsShown() {
    const version = getInstalledVersion()
    markVersion(version)
    baseCallAPI(EventsAPI.markEventAsShown, createRemoteEventKey(version))
  },
}
