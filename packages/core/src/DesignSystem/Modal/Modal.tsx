import { useEffect } from 'react'
import { useIsScreenFocused } from '../Hooks/useIsScreenFocused'
import { LayerLevel } from '../Layers/layers'
import { useLayer } from '../Layers/useLayer'
import { Portal } from '../Portal/Portal'
import { MODAL_HOST } from './constants'
import { type ModalContentProps, ModalLayer } from './ModalLayer'
import { reportShown } from './modalEvents'
import { usePresence } from './usePresence'

type Props = ModalContentProps & {
  /** Milliseconds. */
  animationInTiming?: number
  animationOutTiming?: number
  /** Called after the opening animation, when a field may take the focus. */
  onModalShow?: () => void
  /** Replaces the host at the root of the app. */
  hostName?: string
}

/**
 * Shows its content above the screens. It never closes itself: it asks the caller, who sets `isVisible` to false. While a
 * link or a reminder has opened another screen over its own, it waits out of sight, with all that was typed.
 */
export function Modal(props: Props) {
  const { animationInTiming = 300, animationOutTiming = 300, onBackButtonPress, onModalShow } = props
  const { hostName = MODAL_HOST, ...content } = props
  const isVisible = useIsScreenFocused() && props.isVisible

  const viewRef = useLayer(isVisible, LayerLevel.modal, onBackButtonPress)
  const isPresent = usePresence({
    isVisible,
    inTiming: animationInTiming,
    outTiming: animationOutTiming,
    onShown: onModalShow,
  })
  useEffect(() => (isVisible ? reportShown() : undefined), [isVisible])

  if (!isPresent && !props.isVisible) return null
  return (
    <Portal id="modal" hostName={hostName}>
      <ModalLayer
        {...content}
        isVisible={isVisible}
        isAway={!isPresent}
        duration={isVisible ? animationInTiming : animationOutTiming}
        viewRef={viewRef}
      />
    </Portal>
  )
}
