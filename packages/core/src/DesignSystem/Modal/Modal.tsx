import { useEffect } from 'react'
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

/** Shows its content above the screens. It never closes itself: it asks the caller, who sets `isVisible` to false. */
export function Modal(props: Props) {
  const { animationInTiming = 300, animationOutTiming = 300, onBackButtonPress, onModalShow } = props
  const { hostName = MODAL_HOST, ...content } = props
  const { isVisible } = props

  const viewRef = useLayer(isVisible, LayerLevel.modal, onBackButtonPress)
  const isPresent = usePresence({
    isVisible,
    inTiming: animationInTiming,
    outTiming: animationOutTiming,
    onShown: onModalShow,
  })
  useEffect(() => (isVisible ? reportShown() : undefined), [isVisible])

  if (!isPresent) return null
  return (
    <Portal id="modal" hostName={hostName}>
      <ModalLayer
        {...content}
        duration={isVisible ? animationInTiming : animationOutTiming}
        viewRef={viewRef}
      />
    </Portal>
  )
}
