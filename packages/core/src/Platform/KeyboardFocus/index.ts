import type { KeyboardFocus as KeyboardFocusContract } from './types'

export const KeyboardFocus: KeyboardFocusContract = {
  getHolder: () => null,
  enter: () => {},
  focusEdge: () => {},
  followTextsFirst: () => false,
  guideThroughMenu: () => undefined,
  // Phones go by position.
  keepReadingOrder: () => undefined,
}
