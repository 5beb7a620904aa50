import { createMotionStyles } from '@core/Platform/MotionView/createMotionStyles'
import { StyleSheet } from 'react-native'
import type { StyleContext } from '../Themes/StyleContext'
import { NO_OUTLINE } from '../Tokens/outlines'
import { Radius } from '../Tokens/Radius'
import type { ThemeShadows } from '../Tokens/Shadows'
import { Spacing } from '../Tokens/Spacing'
import { ZIndex } from '../Tokens/ZIndex'
import type { PopoverSize } from './Popover'

const WIDTHS = { small: { min: 200, max: 280 }, medium: { min: 280, max: 360 } }

const APPEARANCE = {
  from: { opacity: 0, transform: [{ scale: 0.96 }] },
  to: { opacity: 1, transform: [{ scale: 1 }] },
}

export const createStyles =
  (size: PopoverSize | undefined, backgroundType: 'surface' | 'raised', shadow: keyof ThemeShadows) =>
  ({ colors, shadows, width }: StyleContext) => {
    const widest = width - 2 * Spacing.Two
    return {
      ...StyleSheet.create({
        layer: { ...StyleSheet.absoluteFill, zIndex: ZIndex.three },
        outside: { cursor: 'auto' },
        panel: {
          position: 'absolute',
          minWidth: size && Math.min(WIDTHS[size].min, widest),
          maxWidth: size ? Math.min(WIDTHS[size].max, widest) : widest,
          borderRadius: Radius.L,
          ...NO_OUTLINE,
          backgroundColor: backgroundType === 'surface' ? colors.system.surface : colors.system.raisedSurface,
          ...shadows[shadow],
        },
        unplaced: { opacity: 0 },
      }),
      ...createMotionStyles({
        appearing: {
          animationName: APPEARANCE,
          animationDuration: 120,
          animationTimingFunction: 'ease-out',
        },
      }),
    }
  }
