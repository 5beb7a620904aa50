import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { Anchor } from '../Anchor/Anchor'
import { useAnchorRef } from '../Anchor/useAnchorRef'
import { FloatingTooltip } from './FloatingTooltip'
import type { BubbleProps } from './types'
import { useAnimatedTooltip } from './useAnimatedTooltip'

export type TooltipProps = BubbleProps & {
  /** The control that the bubble belongs to. */
  children?: ReactNode
  isVisible?: boolean
  anchorStyle?: StyleProp<ViewStyle>
  onAnchorHoverIn?: () => void
  onAnchorHoverOut?: () => void
}

/** A bubble above or below a control, in the browser. */
export function Tooltip(props: TooltipProps) {
  const { children, isVisible = false, anchorStyle, onAnchorHoverIn, onAnchorHoverOut, ...bubble } = props
  const anchorRef = useAnchorRef()
  const animation = useAnimatedTooltip(isVisible)
  return (
    <>
      <Anchor
        ref={anchorRef}
        style={anchorStyle}
        // A click on the control then only closes the bubble.
        pointerEvents={animation.isVisible && !bubble.isOnBlurDisabled ? 'none' : 'auto'}
        onHoverIn={onAnchorHoverIn}
        onHoverOut={onAnchorHoverOut}
      >
        {children}
      </Anchor>
      <FloatingTooltip {...bubble} anchorRef={anchorRef} isVisible={isVisible} animation={animation} />
    </>
  )
}
