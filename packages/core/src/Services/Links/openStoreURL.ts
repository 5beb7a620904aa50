import { Config } from '@core/Config/Config'
import { IS_IOS } from '@core/Platform/Flags'
import { openURL } from './openURL'

/** The app's page in the store of this device. */
export const openStoreURL = () =>
  openURL(
    IS_IOS
      ? `https://apps.apple.com/app/id${Config.appStoreId}`
      : `https://play.google.com/store/apps/details?id=${Config.googlePackageName}`,
  )
