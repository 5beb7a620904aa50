import { AccessibilityInfo } from 'react-native'
import { create } from 'zustand'

/** Whether the screen reader of a phone is on. */
export const useIsOn = create(() => false)

const note = (isOn: boolean) => useIsOn.setState(isOn)

AccessibilityInfo.isScreenReaderEnabled().then(note, () => {})
AccessibilityInfo.addEventListener('screenReaderChanged', note)
