import { IS_ANDROID, IS_IOS } from '@core/Platform/Flags'
import { AccessibilityInfo, PixelRatio } from 'react-native'

const no = () => Promise.resolve(false)

/** How the device is set up to be read, heard and moved less. Some settings exist on one platform only. */
export async function loadAccessibilitySettings() {
  const requests = {
    a11yIsBoldTextEnabled: IS_IOS ? AccessibilityInfo.isBoldTextEnabled() : no(),
    a11yIsGrayscaleEnabled: IS_IOS ? AccessibilityInfo.isGrayscaleEnabled() : no(),
    a11yIsInvertColorsEnabled: IS_IOS ? AccessibilityInfo.isInvertColorsEnabled() : no(),
    a11yIsReduceMotionEnabled: AccessibilityInfo.isReduceMotionEnabled(),
    a11yIsReduceTransparencyEnabled: IS_IOS ? AccessibilityInfo.isReduceTransparencyEnabled() : no(),
    a11yIsScreenReaderEnabled: AccessibilityInfo.isScreenReaderEnabled(),
    a11yPrefersCrossFadeTransitions:
      IS_ANDROID || !IS_IOS ? no() : AccessibilityInfo.prefersCrossFadeTransitions(),
  }
  const entries = Object.entries(requests).map(async ([name, request]) => [name, await request] as const)
  return { a11yFontScale: PixelRatio.getFontScale(), ...Object.fromEntries(await Promise.all(entries)) }
}
