import { Keyboard } from 'react-native'
import type { KeyboardFocus as KeyboardFocusContract } from './types'

export const KeyboardFocus: KeyboardFocusContract = {
  getHolder: () => null,
  enter: () => {},
  focusEdge: () => {},
  blur: () => Keyboard.dismiss(),
}
