import type { PreviewedDevice } from './getPreviewedDevice'
import { parseUserAgent } from './parseUserAgent'

type PlatformOS = 'web' | 'ios' | 'android'

export type Surroundings = {
  os: string
  version: string
  /** False only when a server renders the web app. */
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

/** Computes the flags from plain facts about the device. */
export function detectPlatform(surroundings: Surroundings): ReturnType<typeof getNative> {
  const { os, version, userAgent, touchPoints, previewedDevice } = surroundings

  if (previewedDevice) {
    const device = PREVIEWED[previewedDevice]
    return getNative(device.os, device.version)
  }
  if (os !== 'web') return getNative(os === 'android' ? 'android' : 'ios', version)

  const facts = parseUserAgent(userAgent)
  // iPads report themselves as Macs, but Macs have no touch screen.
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
