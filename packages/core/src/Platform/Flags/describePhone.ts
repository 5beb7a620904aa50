type PlatformOS = 'web' | 'ios' | 'android'

/** What the flags say on a phone, or in a browser that previews one. */
export const describePhone = (os: PlatformOS, version: string) => ({
  os,
  version,
  isServer: false,
  isWebMobile: false,
  isWebWindows: false,
  isMacOS: false,
  isChromeExtension: false,
})
