import { HAS_DEVELOPER_TOOLS } from '@core/Config/BuildFlags'
import { Platform } from 'react-native'
import { detectPlatform } from './detectPlatform'
import { getPreviewedDevice } from './getPreviewedDevice'

const isInPage = Platform.OS === 'web' && typeof document !== 'undefined'

/** The device that this tab imitates, in builds with developer tools; otherwise null. */
const PREVIEWED_DEVICE =
  isInPage && HAS_DEVELOPER_TOOLS ? getPreviewedDevice(window.location.search, window.sessionStorage) : null

const platform = detectPlatform({
  os: Platform.OS,
  version: String(Platform.OS === 'android' ? Platform.constants.Release : Platform.Version),
  hasDocument: isInPage,
  userAgent: isInPage ? navigator.userAgent : '',
  touchPoints: isInPage ? navigator.maxTouchPoints : 0,
  protocol: isInPage ? window.location.protocol : '',
  previewedDevice: PREVIEWED_DEVICE,
})

/** "web", "ios" or "android". */
export const PLATFORM_OS = platform.os
/** The operating system's version, as text. */
export const PLATFORM_VERSION = platform.version

export const IS_WEB = platform.os === 'web'
export const IS_IOS = platform.os === 'ios'
export const IS_ANDROID = platform.os === 'android'
export const IS_NATIVE = !IS_WEB

/** The web app in a browser of a phone or tablet. */
export const IS_WEB_MOBILE = platform.isWebMobile
/** The web app in a computer's browser. */
export const IS_WEB_DESKTOP = IS_WEB && !platform.isWebMobile
export const IS_WEB_WINDOWS = platform.isWebWindows
export const IS_MACOS = platform.isMacOS
export const IS_CHROME_EXTENSION = platform.isChromeExtension

/** True while a server renders the web app. */
export const isServer = platform.isServer
