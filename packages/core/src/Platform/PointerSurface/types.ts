import type { ReactElement } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

/** A finger or a mouse, in points from the surface's top left corner. */
export type Pointer = { id: number; x: number; y: number }

export type PointerSurfaceProps = {
  /** Each is given all pointers that are on the surface, in the order in which they came. */
  onDown: (pointers: readonly Pointer[]) => void
  onMove: (pointers: readonly Pointer[]) => void
  onUp: (pointers: readonly Pointer[]) => void
  /** The browser's cursor over a point, also while a button is held. */
  getCursor?: (pointer: Pointer) => string
  testID?: string
  style?: StyleProp<ViewStyle>
}

/** An empty surface that tells what pointers do on it, for whoever recognises gestures by themselves. */
export type PointerSurface = (props: PointerSurfaceProps) => ReactElement
