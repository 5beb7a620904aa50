import type { ReactElement, Ref } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import type { DrawingHistory } from './Drawing'

export type Brush = { color: string; opacity: number; width: number }

export type DrawingSurfaceHandle = {
  undo: () => void
  redo: () => void
  /** A PNG as base64, on white paper, sharp enough for dense screens. */
  takePicture: () => Promise<string>
}

export type DrawingSurfaceProps = {
  ref?: Ref<DrawingSurfaceHandle>
  /** For surfaces without tools of their own. */
  brush: Brush
  /** Of the tools that a surface has by itself. They lie over everything, dialogs too. */
  isToolbarVisible: boolean
  onHistoryChange: (history: DrawingHistory) => void
  style?: StyleProp<ViewStyle>
}

export type DrawingSurface = (props: DrawingSurfaceProps) => ReactElement

/** In every theme: ink of any colour can be read on it, also later, on a card. */
export const PAPER = '#FFFFFF'
