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
  /** Between the anchor and the bubble. */
  offset?: number
  /** Asked for by a click outside the bubble, by Escape and when the page scrolls. */
  onClose?: () => void
  /** For hints that appear while the pointer is over the control, which stays usable. */
  isOnBlurDisabled?: boolean
  isOnScrollDisabled?: boolean
  hasArrow?: boolean
  backgroundColor?: string
  shadowToken?: keyof ThemeShadows
  style?: StyleProp<ViewStyle>
  /** For anchors that are drawn elsewhere than they are laid out, such as turned ones. */
  adjustAnchorLayout?: (layout: AnchorLayout) => AnchorLayout
}
