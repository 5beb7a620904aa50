import type { View } from 'react-native'

/** Something that held the focus and can get it back. */
export type FocusHolder = {
  isInside(view: View): boolean
  /** Tells whether it got the focus: it may be gone by now. */
  focus(): boolean
}

/** The focus that the Tab key moves in a browser. Phones have none, and nothing happens there. */
export type KeyboardFocus = {
  getHolder(): FocusHolder | null
  /** Moves the focus into the view, unless something in it asked for the focus already. */
  enter(view: View): void
  /** To the first or the last control in the view. */
  focusEdge(view: View, edge: 'first' | 'last'): void
  /**
   * Moves the focus as the Tab key would if the texts of the view came before its other controls. False where the key is
   * left to the browser.
   */
  followTextsFirst(view: View, isBackwards: boolean): boolean
}
