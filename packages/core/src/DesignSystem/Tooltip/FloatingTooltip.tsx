import type { RefObject } from 'react'
import type { View } from 'react-native'
import { useAnchorLayout } from '../Anchor/useAnchorLayout'
import { useOnPageScroll } from '../Hooks/useOnPageScroll'
import { LayerLevel } from '../Layers/layers'
import { useLayer } from '../Layers/useLayer'
import { Portal } from '../Portal/Portal'
import { TooltipContent } from './TooltipContent'
import type { BubbleProps } from './types'

type Props = BubbleProps & {
  anchorRef: RefObject<View | null>
  /** False during its fade-out. */
  isVisible: boolean
}

/** The bubble of a tooltip, for an anchor that is rendered elsewhere. */
export function FloatingTooltip({ anchorRef, isVisible, ...bubble }: Props) {
  const { isOnBlurDisabled = false, isOnScrollDisabled = false, onClose } = bubble
  const viewRef = useLayer(isVisible && !isOnBlurDisabled, LayerLevel.popover, onClose)
  const anchorLayout = useAnchorLayout(anchorRef, isVisible)

  useOnPageScroll(() => {
    if (isVisible && !isOnScrollDisabled) onClose?.()
  })

  return (
    <Portal id="tooltip_portal">
      <TooltipContent {...bubble} viewRef={viewRef} anchorLayout={anchorLayout} isVisible={isVisible} />
    </Portal>
  )
}
