import { AccessibilityInfo, Platform } from 'react-native'
import { create } from 'zustand'
import type { Announce, UseIsScreenReaderOn } from './types'

const useIsOn = create(() => false)
const note = (isOn: boolean) => useIsOn.setState(isOn)

AccessibilityInfo.isScreenReaderEnabled().then(note, () => {})
AccessibilityInfo.addEventListener('screenReaderChanged', note)

export const useIsScreenReaderOn: UseIsScreenReaderOn = () => useIsOn()

export const announce: Announce = text => {
  // Queued behind the name of the button that was just pressed.
  if (Platform.OS === 'ios') AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true })
}
