import { Keyboard } from 'react-native'
import { DismissKey } from '../DismissKey'
import type { KeyboardLock as KeyboardLockContract } from './types'

/**
 * On phones, layers block the touches. But the keyboard on the screen would still type into the field below them, and
 * Android's back button would close its screen.
 */
export const KeyboardLock = {
  hold(onEscape?: () => void) {
    Keyboard.dismiss()
    return DismissKey.listen(() => onEscape?.())
  },
} satisfies KeyboardLockContract
