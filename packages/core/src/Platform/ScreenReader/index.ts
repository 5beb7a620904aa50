import { AccessibilityInfo } from 'react-native'
import { create } from 'zustand'
import type { UseIsScreenReaderOn } from './types'

const useIsOn = create(() => false)
const note = (isOn: boolean) => useIsOn.setState(isOn)

AccessibilityInfo.isScreenReaderEnabled().then(note, () => {})
AccessibilityInfo.addEventListener('screenReaderChanged', note)

export const useIsScreenReaderOn: UseIsScreenReaderOn = () => useIsOn()
