import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Opacity } from '@core/DesignSystem/Tokens/Opacity'
import { getFocusRing } from '@core/DesignSystem/Tokens/outlines'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { createMotionStyles } from '@core/Platform/MotionView/createMotionStyles'
import { StyleSheet } from 'react-native'

const TRACK = { width: 44, height: 26 }
const THUMB = 20
const GAP = (TRACK.height - THUMB) / 2

const glide = (transitionProperty: 'backgroundColor' | 'transform') =>
  ({ transitionProperty, transitionDuration: 180, transitionTimingFunction: 'ease-out' }) as const

export const createStyles = ({ colors }: StyleContext) => ({
  ...StyleSheet.create({
    pressable: { borderRadius: Radius.Full, ...getFocusRing(colors) },
    wideIOSSwitch: { width: 62, height: 32 },
    trackOn: { backgroundColor: colors.system.primary },
    thumbOn: { transform: [{ translateX: TRACK.width - THUMB - 2 * GAP }] },
    disabled: { opacity: Opacity.Three },
  }),
  ...createMotionStyles({
    track: {
      ...TRACK,
      padding: GAP,
      borderRadius: Radius.Full,
      backgroundColor: colors.system.onSurfaceDisabled,
      ...glide('backgroundColor'),
    },
    thumb: {
      width: THUMB,
      height: THUMB,
      borderRadius: Radius.Full,
      backgroundColor: colors.system.surface,
      transform: [{ translateX: 0 }],
      ...glide('transform'),
    },
  }),
})
