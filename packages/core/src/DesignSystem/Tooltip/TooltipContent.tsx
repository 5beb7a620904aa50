import { IS_WEB } from '@core/Platform/Flags'
import { useEffect, useRef } from 'react'
import { Animated, useWindowDimensions, View } from 'react-native'
import { getWebElement } from '../Anchor/getWebElement'
import type { AnchorLayout } from '../Anchor/useAnchorLayout'
import { useStylesArgs } from '../Themes/useStylesArgs'
import { calculateTooltipPosition } from './calculateTooltipPosition'
import { createStyles } from './createStyles'
import type { TooltipProps } from './Tooltip'

type Size = { width: number; height: number }

type Props = TooltipProps & {
  offset: number
  isOnBlurDisabled: boolean
  anchorLayout: AnchorLayout | undefined
  contentLayout: Size | undefined
  onContentLayout: (size: Size) => void
  scale: Animated.AnimatedInterpolation<number> | number
  opacity: Animated.Value
}

/** The bubble itself. It stands inside the portal, so that its effects find it mounted. */
export function TooltipContent(props: Props) {
  const { placement = 'top', hasArrow = true, shadowToken = 'small', contentLayout, isOnBlurDisabled } = props
  const styles = useStylesArgs(createStyles, [shadowToken, props.backgroundColor])
  const { width: windowWidth, height: windowHeight } = useWindowDimensions()
  const bubbleRef = useRef<View>(null)

  const anchorLayout =
    props.anchorLayout && (props.adjustAnchorLayout?.(props.anchorLayout) ?? props.anchorLayout)
  const place =
    anchorLayout && contentLayout
      ? calculateTooltipPosition({
          anchorLayout,
          contentLayout,
          windowWidth,
          windowHeight,
          anchorVerticalOffset: props.offset,
          placement,
          isPlacementFixed: props.isPlacementFixed ?? false,
          isKeptInWindow: props.isKeptInWindow,
        })
      : undefined

  const onClose = useRef(props.onClose)
  onClose.current = props.onClose
  useEffect(() => {
    if (!IS_WEB) return
    const closeOnOutsideClick = ({ target }: MouseEvent) => {
      const isInside = target instanceof Node && getWebElement(bubbleRef.current)?.contains(target)
      if (!isInside) onClose.current?.()
    }
    const closeOnEscape = (event: KeyboardEvent) => {
      if (event.key !== 'Escape') return
      // An explanation takes the key for itself: the sheet that it stands on must stay.
      if (!isOnBlurDisabled) event.stopPropagation()
      onClose.current?.()
    }
    window.addEventListener('click', closeOnOutsideClick, { capture: true })
    window.addEventListener('keydown', closeOnEscape, { capture: true })
    return () => {
      window.removeEventListener('click', closeOnOutsideClick, { capture: true })
      window.removeEventListener('keydown', closeOnEscape, { capture: true })
    }
  }, [isOnBlurDisabled])

  // The focus returns to the control when the bubble goes.
  useEffect(() => {
    if (!IS_WEB || isOnBlurDisabled) return
    const previous = document.activeElement
    getWebElement(bubbleRef.current)?.focus({ preventScroll: true })
    return () => getWebElement(previous)?.focus({ preventScroll: true })
  }, [isOnBlurDisabled])

  return (
    <Animated.View
      ref={bubbleRef}
      role="tooltip"
      tabIndex={isOnBlurDisabled ? undefined : -1}
      onLayout={({ nativeEvent }) => props.onContentLayout(nativeEvent.layout)}
      style={[
        styles.bubble,
        { opacity: props.opacity, transform: [{ scale: props.scale }] },
        place ? place.position : styles.unplaced,
        props.style,
      ]}
    >
      {props.content}
      {hasArrow && (
        <View
          pointerEvents="none"
          style={[
            styles.arrow,
            (place?.placement ?? placement) === 'top' ? styles.arrowUnder : styles.arrowOver,
            { left: place?.arrowLeft },
          ]}
        />
      )}
    </Animated.View>
  )
}
