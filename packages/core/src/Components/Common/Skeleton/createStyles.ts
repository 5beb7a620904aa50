import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { createMotionStyles } from '@core/Platform/MotionView/createMotionStyles'
import { StyleSheet } from 'react-native'

/** The band is four times as wide as its block, so that the light crosses it slowly. */
const SHIMMER = {
  from: { transform: [{ translateX: '-75%' as const }] },
  to: { transform: [{ translateX: '0%' as const }] },
}

export const createStyles =
  (borderRadius: number) =>
  ({ colors }: StyleContext) => ({
    ...StyleSheet.create({
      block: { borderRadius, overflow: 'hidden', backgroundColor: colors.surface.surface3 },
      band: { width: '400%', height: '100%' },
      gradient: { flex: 1 },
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
