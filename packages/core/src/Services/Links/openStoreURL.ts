import { Config } from '@core/Config/Config'
import { appInfo } from '@core/Platform/AppInfo'
import { IS_ANDROID, IS_IOS } from '@core/Platform/Flags'
import { openURL } from './openURL'

/** The app's page in the device's store. Undefined in browsers, and in iPhone builds without an address. */
export function getStoreURL(): string | undefined {
  if (IS_IOS && Config.appStoreId) return `https://apps.apple.com/app/id${Config.appStoreId}`
  if (IS_ANDROID) return `https://play.google.com/store/apps/details?id=${appInfo.packageName}`
  return undefined
}

export function openStoreURL() {
  const url = getStoreURL()
  if (url) openURL(url)
}
