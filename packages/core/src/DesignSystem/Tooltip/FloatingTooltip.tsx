import { type RefObject, useState } from 'react'
import type { View } from 'react-native'
import { useAnchorLayout } from '../Anchor/useAnchorLayout'
import { useOnPageScroll } from '../Hooks/useOnPageScroll'
import { LayerLevel } from '../Layers/layers'
import { useLayer } from '../Layers/useLayer'
import { Portal } from '../Portal/Portal'
import { TooltipContent } from './TooltipContent'
import type { BubbleProps } from './types'
import type { TooltipAnimation } from './useAnimatedTooltip'

type Props = BubbleProps & {
  anchorRef: RefObject<View | null>
  isVisible: boolean
  animation: TooltipAnimation
}

/** The bubble of a tooltip, beside an anchor that stands elsewhere. */
export function FloatingTooltip({ anchorRef, isVisible, animation, ...bubble }: Props) {
  const { isOnBlurDisabled = false, isOnScrollDisabled = false, onClose } = bubble
  const viewRef = useLayer(isVisible && !isOnBlurDisabled, LayerLevel.popover, onClose)
  const anchorLayout = useAnchorLayout(anchorRef, animation.isVisible)
  const [contentLayout, setContentLayout] = useState<{ width: number; height: number }>()

  useOnPageScroll(() => {
    if (isVisible && !isOnScrollDisabled) onClose?.()
  })

  if (!animation.isVisible) return null
  return (
    <Portal id="tooltip_portal">
      <TooltipContent
        {...bubble}
        viewRef={viewRef}
        anchorLayout={anchorLayout}
        contentLayout={contentLayout}
        onContentLayout={setContentLayout}
        scale={animation.scale}
        opacity={animation.opacity}
      />
    </Portal>
  )
}
