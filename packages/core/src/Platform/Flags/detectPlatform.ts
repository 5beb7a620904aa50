import type { PreviewedDevice } from './getPreviewedDevice'
import { parseUserAgent } from './parseUserAgent'

type PlatformOS = 'web' | 'ios' | 'android'

export type Surroundings = {
  os: string
  version: string
  /** Only a web build rendered on a server has no document. */
  hasDocument: boolean
  userAgent: string
  touchPoints: number
  protocol: string
  previewedDevice: PreviewedDevice | null
}

const PREVIEWED: Record<PreviewedDevice, { os: PlatformOS; version: string }> = {
  ios: { os: 'ios', version: '18.0' },
  android: { os: 'android', version: '15' },
  tablet: { os: 'ios', version: '18.0' },
}

function getNative(os: PlatformOS, version: string) {
  return {
    os,
    version,
    isServer: false,
    isWebMobile: false,
    isWebWindows: false,
    isMacOS: false,
    isChromeExtension: false,
  }
}

/** What the flags answer, from plain facts about where the code runs. */
export function detectPlatform(surroundings: Surroundings): ReturnType<typeof getNative> {
  const { os, version, userAgent, touchPoints, previewedDevice } = surroundings

  if (previewedDevice) {
    const device = PREVIEWED[previewedDevice]
    return getNative(device.os, device.version)
  }
  if (os !== 'web') return getNative(os === 'android' ? 'android' : 'ios', version)

  const facts = parseUserAgent(userAgent)
  // An iPad calls itself a Mac, but no Mac has a touch screen.
  const isTouchMac = facts.osName === 'macOS' && touchPoints > 1
  return {
    os: 'web',
    version: facts.osVersion,
    isServer: !surroundings.hasDocument,
    isWebMobile: facts.osName === 'iOS' || facts.osName === 'Android' || isTouchMac,
    isWebWindows: facts.osName === 'Windows',
    isMacOS: facts.osName === 'macOS' && !isTouchMac,
    isChromeExtension: surroundings.protocol === 'chrome-extension:',
  }
}
