import { AccessibilityInfo, PixelRatio, Platform } from 'react-native'

// False for a browser that previews a phone, since it has none of the phone's settings.
const IS_IOS = Platform.OS === 'ios'
const no = () => Promise.resolve(false)

/** The device's accessibility settings. Some exist on only one platform. */
export async function loadAccessibilitySettings() {
  const requests = {
    a11yIsBoldTextEnabled: IS_IOS ? AccessibilityInfo.isBoldTextEnabled() : no(),
    a11yIsGrayscaleEnabled: IS_IOS ? AccessibilityInfo.isGrayscaleEnabled() : no(),
    a11yIsInvertColorsEnabled: IS_IOS ? AccessibilityInfo.isInvertColorsEnabled() : no(),
    a11yIsReduceMotionEnabled: AccessibilityInfo.isReduceMotionEnabled(),
    a11yIsReduceTransparencyEnabled: IS_IOS ? AccessibilityInfo.isReduceTransparencyEnabled() : no(),
    a11yIsScreenReaderEnabled: AccessibilityInfo.isScreenReaderEnabled(),
    a11yPrefersCrossFadeTransitions: IS_IOS ? AccessibilityInfo.prefersCrossFadeTransitions() : no(),
  }
  const entries = Object.entries(requests).map(async ([name, request]) => [name, await request] as const)
  return { a11yFontScale: PixelRatio.getFontScale(), ...Object.fromEntries(await Promise.all(entries)) }
}
