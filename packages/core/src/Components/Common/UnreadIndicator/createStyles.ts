import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Opacity } from '@core/DesignSystem/Tokens/Opacity'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { ZIndex } from '@core/DesignSystem/Tokens/ZIndex'
import { createMotionStyles } from '@core/Platform/MotionView/createMotionStyles'
import { StyleSheet } from 'react-native'

/** Still for 400 ms, out for 600 ms and back for 600 ms. */
const PULSE = {
  '0%': { transform: [{ scale: 1 }] },
  '25%': { transform: [{ scale: 1 }] },
  '62.5%': { transform: [{ scale: 2 }] },
  '100%': { transform: [{ scale: 1 }] },
}

export const createStyles = ({ colors }: StyleContext) => ({
  ...StyleSheet.create({
    dot: { width: 10, height: 10, borderRadius: Radius.Full, backgroundColor: colors.system.primary },
    halo: { position: 'absolute', opacity: Opacity.Four, zIndex: ZIndex.negative },
  }),
  ...createMotionStyles({
    pulse: {
      animationName: PULSE,
      animationDuration: 1600,
      animationTimingFunction: 'ease-in-out',
      animationIterationCount: 'infinite',
    },
  }),
})
