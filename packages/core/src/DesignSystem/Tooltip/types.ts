import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import type { AnchorLayout } from '../Anchor/useAnchorLayout'
import type { ThemeShadows } from '../Tokens/Shadows'
import type { TooltipPlacement } from './calculateTooltipPosition'

export type BubbleProps = {
  content: ReactNode
  placement?: TooltipPlacement
  isPlacementFixed?: boolean
  isKeptInWindow?: boolean
  /** The distance between the anchor and the bubble. */
  offset?: number
  /** Called for a click outside the bubble, for Escape and when the page scrolls. */
  onClose?: () => void
  /** For hints that appear under the pointer: the control stays usable. */
  isOnBlurDisabled?: boolean
  isOnScrollDisabled?: boolean
  hasArrow?: boolean
  backgroundColor?: string
  shadowToken?: keyof ThemeShadows
  style?: StyleProp<ViewStyle>
  /** For anchors whose visible position differs from their layout, such as rotated ones. */
  adjustAnchorLayout?: (layout: AnchorLayout) => AnchorLayout
}
