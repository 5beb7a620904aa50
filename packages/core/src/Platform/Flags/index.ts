import { device } from './Device'

/** "web", "ios" or "android". */
export const PLATFORM_OS = device.os
/** The operating system's version, as text. */
export const PLATFORM_VERSION = device.version

export const IS_WEB = device.os === 'web'
export const IS_IOS = device.os === 'ios'
export const IS_ANDROID = device.os === 'android'
export const IS_NATIVE = !IS_WEB

/** The web app in a browser of a phone or tablet. */
export const IS_WEB_MOBILE = device.isWebMobile
/** The web app in a computer's browser. */
export const IS_WEB_DESKTOP = IS_WEB && !device.isWebMobile
export const IS_WEB_WINDOWS = device.isWebWindows
export const IS_MACOS = device.isMacOS
export const IS_CHROME_EXTENSION = device.isChromeExtension

/** True while a server renders the web app. */
export const isServer = device.isServer
