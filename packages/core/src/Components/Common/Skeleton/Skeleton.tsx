import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStylesArgs } from '@core/DesignSystem/Themes/useStylesArgs'
import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { createMotionStyles } from '@core/Platform/MotionView/createMotionStyles'
import { useReducedMotion } from '@core/Platform/ReducedMotion'
import { memo } from 'react'
import { type DimensionValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Shimmer } from './Shimmer'

/** The shimmer is four times as wide as its block, so that the light crosses it slowly. */
const SHIMMER = {
  from: { transform: [{ translateX: '-75%' as const }] },
  to: { transform: [{ translateX: '0%' as const }] },
}

const createStyles =
  (borderRadius: number) =>
  ({ colors }: StyleContext) => ({
    ...StyleSheet.create({
      block: { borderRadius, overflow: 'hidden', backgroundColor: colors.surface.surface3 },
      band: { width: '400%', height: '100%' },
    }),
    ...createMotionStyles({
      shimmer: {
        animationName: SHIMMER,
        animationDuration: 3000,
        animationTimingFunction: 'linear',
        animationIterationCount: 'infinite',
      },
    }),
  })

type Props = {
  width: DimensionValue
  height: DimensionValue
  /** "round" makes a pill or a circle. */
  radius?: number | 'round'
  style?: StyleProp<ViewStyle>
}

/** A shimmering placeholder for content that is loading. */
export const Skeleton = memo(function Skeleton({ width, height, radius = Radius.XS, style }: Props) {
  const { surface } = useTheme().colors
  const isMotionReduced = useReducedMotion()
  const styles = useStylesArgs(createStyles, [radius === 'round' ? Radius.Full : radius])

  return (
    <View style={[styles.block, { width, height }, style]} aria-hidden>
      {!isMotionReduced && (
        <Shimmer
          style={[styles.band, styles.shimmer]}
          colors={[surface.surface3, surface.surface3, surface.surface5, surface.surface3, surface.surface3]}
        />
      )}
    </View>
  )
})
