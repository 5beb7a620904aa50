import { StyleSheet } from 'react-native'
import type { StyleContext } from '../Themes/StyleContext'
import { NO_OUTLINE } from '../Tokens/outlines'
import { Radius } from '../Tokens/Radius'
import type { ThemeShadows } from '../Tokens/Shadows'
import { Spacing } from '../Tokens/Spacing'
import { ZIndex } from '../Tokens/ZIndex'
import { TOOLTIP_ARROW_SIZE, WINDOW_EDGE } from './constants'

export const createStyles =
  (shadow: keyof ThemeShadows, backgroundColor: string | undefined) =>
  ({ colors, shadows, width }: StyleContext) =>
    StyleSheet.create({
      bubble: {
        position: 'absolute',
        maxWidth: width - 2 * WINDOW_EDGE,
        padding: Spacing.Five,
        borderRadius: Radius.XL,
        backgroundColor: backgroundColor ?? colors.system.raisedSurface,
        ...NO_OUTLINE,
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
