import type { ReactElement, Ref } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

export type Brush = { color: string; opacity: number; width: number }

export type DrawingHistory = { canUndo: boolean; canRedo: boolean }

export type DrawingSurfaceHandle = {
  undo: () => void
  redo: () => void
  /** A PNG as base64 on white paper, in a resolution for dense screens. */
  takePicture: () => Promise<string>
}

export type DrawingSurfaceProps = {
  ref?: Ref<DrawingSurfaceHandle>
  /** Ignored by surfaces with their own tools. */
  brush: Brush
  /** Shows the surface's own tools, if it has any. They cover everything, even dialogs. */
  isToolbarVisible: boolean
  onHistoryChange: (history: DrawingHistory) => void
  style?: StyleProp<ViewStyle>
}

export type DrawingSurface = (props: DrawingSurfaceProps) => ReactElement

/** White in every theme, so that all colours stay readable, also on a card later. */
export const PAPER = '#FFFFFF'
