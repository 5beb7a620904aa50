import type { FC, ReactNode, RefObject } from 'react'
import type { View } from 'react-native'

/** Its buttons leave the focus where it is: the toolbar belongs to the text that is being written. */
export type KeepFocus = FC<{
  viewRef: RefObject<View | null>
  /** The keyboard went into the toolbar and from there elsewhere than back into the text. */
  onLeave: () => void
  children: ReactNode
}>
