import { describePhone } from './describePhone'
import type { PreviewedDevice } from './getPreviewedDevice'
import { parseUserAgent } from './parseUserAgent'

export type Surroundings = {
  /** False only when a server renders the web app. */
  hasDocument: boolean
  userAgent: string
  touchPoints: number
  protocol: string
  previewedDevice: PreviewedDevice | null
}

const PREVIEWED: Record<PreviewedDevice, ReturnType<typeof describePhone>> = {
  ios: describePhone('ios', '18.0'),
  android: describePhone('android', '15'),
  tablet: describePhone('ios', '18.0'),
}

/** Computes the flags from plain facts about the browser. */
export function detectPlatform(surroundings: Surroundings): ReturnType<typeof describePhone> {
  const { userAgent, touchPoints, previewedDevice } = surroundings
  if (previewedDevice) return PREVIEWED[previewedDevice]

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
