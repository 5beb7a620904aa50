import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { ZIndex } from '@core/DesignSystem/Tokens/ZIndex'
import { IS_WEB } from '@core/Platform/Flags'
import { StyleSheet } from 'react-native'

const SIZE = 48
export const ICON_SIZE = 28
/** Milliseconds. */
export const FADE_DURATION = 500

const INSET = IS_WEB ? Spacing.Five : Spacing.Four

export const createStyles = () =>
  StyleSheet.create({
    overlay: { position: 'absolute', top: INSET, left: INSET, right: INSET, zIndex: ZIndex.one },
    square: {
      position: 'absolute',
      top: 0,
      width: SIZE,
      height: SIZE,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: Radius.L,
    },
    left: { left: 0 },
    right: { right: 0 },
  })
