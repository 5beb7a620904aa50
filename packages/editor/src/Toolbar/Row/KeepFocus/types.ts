import type { FC, ReactNode, RefObject } from 'react'
import type { View } from 'react-native'

/** Keeps the focus in the text while the user presses a button of the toolbar. */
export type KeepFocus = FC<{
  viewRef: RefObject<View | null>
  /** The keyboard focus has left the toolbar for something else than the text. */
  onLeave: () => void
  children: ReactNode
}>
