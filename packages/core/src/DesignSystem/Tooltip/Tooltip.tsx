import { type ReactNode, useState } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { Anchor } from '../Anchor/Anchor'
import { type AnchorLayout, useAnchorLayout } from '../Anchor/useAnchorLayout'
import { useAnchorRef } from '../Anchor/useAnchorRef'
import { useOnPageScroll } from '../Hooks/useOnPageScroll'
import { LayerLevel } from '../Layers/layers'
import { useLayer } from '../Layers/useLayer'
import { Portal } from '../Portal/Portal'
import type { ThemeShadows } from '../Tokens/Shadows'
import type { TooltipPlacement } from './calculateTooltipPosition'
import { TOOLTIP_OFFSET } from './constants'
import { TooltipContent } from './TooltipContent'
import { useAnimatedTooltip } from './useAnimatedTooltip'

export type TooltipProps = {
  /** The control that the bubble belongs to. */
  children?: ReactNode
  content: ReactNode
  isVisible?: boolean
  placement?: TooltipPlacement
  isPlacementFixed?: boolean
  isKeptInWindow?: boolean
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
  anchorStyle?: StyleProp<ViewStyle>
  onAnchorHoverIn?: () => void
  onAnchorHoverOut?: () => void
  /** For anchors that are drawn elsewhere than they are laid out, such as turned ones. */
  adjustAnchorLayout?: (layout: AnchorLayout) => AnchorLayout
}

/** A bubble above or below a control, in the browser. */
export function Tooltip(props: TooltipProps) {
  const { isVisible = false, isOnBlurDisabled = false, isOnScrollDisabled = false, onClose } = props
  const anchorRef = useAnchorRef()
  const animation = useAnimatedTooltip(isVisible)
  const viewRef = useLayer(isVisible && !isOnBlurDisabled, LayerLevel.popover, onClose)
  const anchorLayout = useAnchorLayout(anchorRef, animation.isVisible)
  const [contentLayout, setContentLayout] = useState<{ width: number; height: number }>()

  useOnPageScroll(() => {
    if (isVisible && !isOnScrollDisabled) onClose?.()
  })

  return (
    <>
      <Anchor
        ref={anchorRef}
        style={props.anchorStyle}
        // A click on the control then only closes the bubble.
        pointerEvents={animation.isVisible && !isOnBlurDisabled ? 'none' : 'auto'}
        onHoverIn={props.onAnchorHoverIn}
        onHoverOut={props.onAnchorHoverOut}
      >
        {props.children}
      </Anchor>
      {animation.isVisible && (
        <Portal id="tooltip_portal">
          <TooltipContent
            {...props}
            viewRef={viewRef}
            isOnBlurDisabled={isOnBlurDisabled}
            offset={props.offset ?? TOOLTIP_OFFSET}
            anchorLayout={anchorLayout}
            contentLayout={contentLayout}
            onContentLayout={setContentLayout}
            scale={animation.scale}
            opacity={animation.opacity}
          />
        </Portal>
      )}
    </>
  )
}
