import { Keyboard } from 'react-native'
import type { KeyboardLock as KeyboardLockContract } from './types'

/** On phones, layers block the touches. The keyboard on the screen would still type into the field below them. */
export const KeyboardLock = {
  hold(_onEscape?: () => void) {
    Keyboard.dismiss()
    return () => undefined
  },
} satisfies KeyboardLockContract
