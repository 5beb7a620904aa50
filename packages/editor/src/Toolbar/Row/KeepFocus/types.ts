import type { FC, ReactNode, RefObject } from 'react'
import type { View } from 'react-native'

/** Keeps the focus in the text while the user presses a button of the toolbar. */
export type KeepFocus = FC<{
  viewRef: RefObject<View | null>
  /** The keyboard focus has come from the text into the toolbar, or has left it for something else. */
  onChangeFocus: (isFocused: boolean) => void
  children: ReactNode
}>
