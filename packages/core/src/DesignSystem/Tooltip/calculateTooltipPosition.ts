import { clamp } from '@core/Utils/clamp'
import type { AnchorLayout } from '../Anchor/useAnchorLayout'
import {
  TOOLTIP_ARROW_SIDE_PLACEMENT_OFFSET,
  TOOLTIP_ARROW_SIZE,
  WINDOW_BOTTOM_MARGIN,
  WINDOW_EDGE,
} from './constants'

export type TooltipPlacement = 'top' | 'bottom'

type TooltipPosition = {
  position: { top: number; left: number }
  placement: TooltipPlacement
  /** The distance from the bubble's left edge to the arrow, which points at the anchor's centre. */
  arrowLeft: number
}

type Input = {
  anchorLayout: AnchorLayout
  contentLayout: { width: number; height: number }
  windowWidth: number
  windowHeight: number
  anchorVerticalOffset: number
  placement: TooltipPlacement
  isPlacementFixed: boolean
  /** For long explanations, which must stay inside the window. Short hints stay at their anchor. */
  isKeptInWindow?: boolean
}

export function calculateTooltipPosition(input: Input): TooltipPosition {
  const { anchorLayout: anchor, contentLayout: content, windowWidth, windowHeight } = input
  const { anchorVerticalOffset, isPlacementFixed, isKeptInWindow = false } = input

  const anchorCenter = anchor.pageX + anchor.width / 2
  const arrowCenter = TOOLTIP_ARROW_SIDE_PLACEMENT_OFFSET + TOOLTIP_ARROW_SIZE
  let left = anchorCenter - content.width / 2
  if (left + content.width > windowWidth) left = anchorCenter + arrowCenter - content.width
  else if (left < 0) left = anchorCenter - arrowCenter

  const above = anchor.pageY - content.height - anchorVerticalOffset
  const below = anchor.pageY + anchor.height + anchorVerticalOffset
  const fitsBelow = below + content.height + WINDOW_BOTTOM_MARGIN <= windowHeight
  const isAboveWanted = input.placement === 'top' && !(isKeptInWindow && above < 0 && fitsBelow)
  const placement = isAboveWanted || (!fitsBelow && !isPlacementFixed) ? 'top' : 'bottom'
  let top = placement === 'top' ? above : below

  if (isKeptInWindow) {
    left = clamp(left, WINDOW_EDGE, windowWidth - WINDOW_EDGE - content.width)
    top = clamp(top, WINDOW_EDGE, windowHeight - WINDOW_EDGE - content.height)
  }
  const arrowLeft = anchorCenter - left - TOOLTIP_ARROW_SIZE
  const lastArrowLeft = content.width - WINDOW_EDGE - 2 * TOOLTIP_ARROW_SIZE
  return { position: { top, left }, placement, arrowLeft: clamp(arrowLeft, WINDOW_EDGE, lastArrowLeft) }
}
