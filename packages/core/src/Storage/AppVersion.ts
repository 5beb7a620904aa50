import { appInfo } from '@core/Platform/AppInfo'
import { SyncStorage } from './SyncStorage'
import { SyncStorageKey } from './SyncStorageKey'

const previous: { isKnown: boolean; version?: string } = { isKnown: false }

export const getAppVersion = () => appInfo.version

/** Reads the version of the last start before it stores the current one. Needs the loaded SyncStorage. */
export function initAppVersion() {
  previous.version = SyncStorage.get(SyncStorageKey.AppVersion)
  previous.isKnown = true
  const version = getAppVersion()
  if (previous.version !== version) SyncStorage.set(SyncStorageKey.AppVersion, version)
}

/** The version of the previous start. Undefined at the first one. */
export function getPreviousOpenAppVersion() {
  if (!previous.isKnown) {
    throw new Error('initAppVersion should be called before getPreviousOpenAppVersion')
  }
  return previous.version
}
