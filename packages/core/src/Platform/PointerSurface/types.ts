import type { ReactElement } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

/** A finger or a mouse, in points from the surface's top left corner. */
export type Pointer = { id: number; x: number; y: number }

export type PointerSurfaceProps = {
  /** Each callback gets all pointers on the surface, in the order of their arrival. */
  onDown: (pointers: readonly Pointer[]) => void
  onMove: (pointers: readonly Pointer[]) => void
  onUp: (pointers: readonly Pointer[]) => void
  /** The browser's cursor at a point, also while a button is pressed. */
  getCursor?: (pointer: Pointer) => string
  testID?: string
  style?: StyleProp<ViewStyle>
}

/** An empty surface that reports its pointers, for custom gestures. */
export type PointerSurface = (props: PointerSurfaceProps) => ReactElement
