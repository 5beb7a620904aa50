import { BrowserPage } from '@core/Platform/BrowserPage'
import { IS_WEB } from '@core/Platform/Flags'
import { KeyboardFocus } from '@core/Platform/KeyboardFocus'
import { MotionView } from '@core/Platform/MotionView'
import { useReducedMotion } from '@core/Platform/ReducedMotion'
import { type RefObject, useEffect, useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import type { AnchorLayout } from '../Anchor/useAnchorLayout'
import { useLatestCallback } from '../Hooks/useLatestCallback'
import type { StyleContext } from '../Themes/StyleContext'
import { useStylesArgs } from '../Themes/useStylesArgs'
import { Radius } from '../Tokens/Radius'
import type { ThemeShadows } from '../Tokens/Shadows'
import { Spacing } from '../Tokens/Spacing'
import { ZIndex } from '../Tokens/ZIndex'
import { calculateTooltipPosition } from './calculateTooltipPosition'
import { TOOLTIP_ANIMATION_DURATION, TOOLTIP_ARROW_SIZE, TOOLTIP_OFFSET, WINDOW_EDGE } from './constants'
import type { BubbleProps } from './types'

const createStyles =
  (shadow: keyof ThemeShadows, backgroundColor: string | undefined) =>
  ({ colors, shadows, width }: StyleContext) =>
    StyleSheet.create({
      bubble: {
        position: 'absolute',
        maxWidth: width - 2 * WINDOW_EDGE,
        padding: Spacing.Five,
        borderRadius: Radius.XL,
        backgroundColor: backgroundColor ?? colors.system.raisedSurface,
        zIndex: ZIndex.three,
        ...shadows[shadow],
      },
      arrow: {
        position: 'absolute',
        width: 0,
        height: 0,
        borderWidth: TOOLTIP_ARROW_SIZE,
        borderColor: colors.system.transparent,
        borderTopColor: backgroundColor ?? colors.system.raisedSurface,
      },
      arrowUnder: { top: '100%' },
      arrowOver: { bottom: '100%', transform: [{ rotate: '180deg' }] },
    })

const HIDDEN_SCALE = 0.85

type Props = BubbleProps & {
  viewRef: RefObject<View | null>
  anchorLayout: AnchorLayout | undefined
  isVisible: boolean
}

/** The bubble itself. Inside the portal, so that its effects run after it is mounted. */
export function TooltipContent(props: Props) {
  const { placement = 'top', hasArrow = true, shadowToken = 'small' } = props
  const { viewRef, isOnBlurDisabled = false, offset = TOOLTIP_OFFSET, onClose } = props
  const styles = useStylesArgs(createStyles, [shadowToken, props.backgroundColor])
  const { width: windowWidth, height: windowHeight } = useWindowDimensions()
  const [contentLayout, setContentLayout] = useState<{ width: number; height: number }>()
  const isMotionReduced = useReducedMotion()

  const anchorLayout =
    props.anchorLayout && (props.adjustAnchorLayout?.(props.anchorLayout) ?? props.anchorLayout)
  const place =
    anchorLayout && contentLayout
      ? calculateTooltipPosition({
          anchorLayout,
          contentLayout,
          windowWidth,
          windowHeight,
          anchorVerticalOffset: offset,
          placement,
          isPlacementFixed: props.isPlacementFixed ?? false,
          isKeptInWindow: props.isKeptInWindow,
        })
      : undefined

  const pressOutside = useLatestCallback(onClose)
  useEffect(
    () => (IS_WEB ? BrowserPage.onClickOutside(viewRef.current, pressOutside) : undefined),
    [pressOutside, viewRef],
  )

  useEffect(() => {
    if (!isOnBlurDisabled && viewRef.current) KeyboardFocus.enter(viewRef.current)
  }, [isOnBlurDisabled, viewRef])

  const isShown = props.isVisible && place !== undefined
  return (
    <MotionView
      ref={viewRef}
      role="tooltip"
      tabIndex={isOnBlurDisabled ? undefined : -1}
      onLayout={({ nativeEvent }) => setContentLayout(nativeEvent.layout)}
      style={[
        styles.bubble,
        place?.position,
        props.style,
        {
          opacity: isShown ? 1 : 0,
          transform: [{ scale: isShown || isMotionReduced ? 1 : HIDDEN_SCALE }],
          transitionProperty: ['opacity', 'transform'],
          transitionDuration: TOOLTIP_ANIMATION_DURATION,
        },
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
    </MotionView>
  )
}
