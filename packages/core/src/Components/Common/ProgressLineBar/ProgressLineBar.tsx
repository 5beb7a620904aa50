import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStylesArgs } from '@core/DesignSystem/Themes/useStylesArgs'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { MotionView } from '@core/Platform/MotionView'
import { clamp } from '@core/Utils/clamp'
import { useEffect, useRef } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { getProgressLineBarLook, ProgressLineBarType } from './ProgressLineBarType'

const MIN_WIDTH_NOT_ROUNDED = 4

const createStyles =
  (type: ProgressLineBarType, isRounded: boolean, height: number, hasMinWidth: boolean) =>
  ({ colors }: StyleContext) => {
    const look = getProgressLineBarLook(type, colors)
    const borderRadius = isRounded ? Radius.Full : Radius.None
    return StyleSheet.create({
      container: { flexDirection: 'row' },
      track: { flex: 1, height, borderRadius, backgroundColor: look.track, opacity: look.trackOpacity },
      fill: {
        position: 'absolute',
        left: 0,
        top: 0,
        bottom: 0,
        borderRadius,
        backgroundColor: look.fill,
        ...(hasMinWidth && { minWidth: isRounded ? height : MIN_WIDTH_NOT_ROUNDED }),
      },
    })
  }

const DEFAULT_HEIGHT = 5

type Props = {
  /** From 0 to 1. */
  progress: number
  type?: ProgressLineBarType
  isRounded?: boolean
  /** When the progress decreases, the bar jumps back without an animation. */
  isOneWayAnimation?: boolean
  animationDuration?: number
  height?: number
  /** Shows a small part of the bar even at 0. */
  shouldSetMinWidth?: boolean
  /** Tells screen readers what progresses. */
  'aria-label'?: string
  style?: StyleProp<ViewStyle>
}

export function ProgressLineBar(props: Props) {
  const { progress, type = ProgressLineBarType.tint, isRounded = false, shouldSetMinWidth = false } = props
  const { height = DEFAULT_HEIGHT, animationDuration = 200, isOneWayAnimation = false } = props
  const styles = useStylesArgs(createStyles, [type, isRounded, height, shouldSetMinWidth])

  const previousProgress = useRef(progress)
  const isJump = isOneWayAnimation && progress < previousProgress.current
  useEffect(() => {
    previousProgress.current = progress
  }, [progress])

  const percentage = clamp(progress, 0, 1) * 100
  return (
    <View
      style={[styles.container, props.style]}
      role="progressbar"
      aria-label={props['aria-label'] ?? CoreI18n.t('Spoken_Progress')}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(percentage)}
    >
      <View style={styles.track} />
      <MotionView
        style={[
          styles.fill,
          {
            width: `${percentage}%`,
            transitionProperty: 'width',
            transitionDuration: isJump ? 0 : animationDuration,
            transitionTimingFunction: 'linear',
          },
        ]}
      />
    </View>
  )
}
