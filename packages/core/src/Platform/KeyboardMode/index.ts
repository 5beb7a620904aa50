import { AndroidSoftInputModes, KeyboardController } from 'react-native-keyboard-controller'
import type { KeyboardMode as KeyboardModeContract } from './types'

export const KeyboardMode = {
  pan: () => {
    KeyboardController.setInputMode(AndroidSoftInputModes.SOFT_INPUT_ADJUST_PAN)
    return () => KeyboardController.setDefaultMode()
  },
} satisfies KeyboardModeContract
