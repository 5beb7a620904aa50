import { AccessibilityInfo, Platform } from 'react-native'
import type { Announce, UseIsScreenReaderOn } from './types'
import { useIsOn } from './useIsOn'

export const useIsScreenReaderOn: UseIsScreenReaderOn = () => useIsOn()

export const announce: Announce = text => {
  // Queued behind the name of the button that was just pressed.
  if (Platform.OS === 'ios') AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true })
}
