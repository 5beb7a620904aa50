import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { IS_WEB } from '@core/Platform/Flags'
import { StyleSheet } from 'react-native'

export const INITIAL_HEIGHT = IS_WEB ? 150 : 61

export const createStyles =
  (isFocused: boolean) =>
  ({ colors, fonts }: StyleContext) =>
    StyleSheet.create({
      title: {
        ...fonts.caption.medium,
        marginLeft: Spacing.Two,
        marginBottom: Spacing.One,
        color: colors.text.secondary,
      },
      inputContainer: {
        overflow: 'hidden',
        marginBottom: Spacing.Two,
        borderRadius: Radius.M,
        backgroundColor: isFocused ? colors.elements.inputFocused : colors.elements.input,
      },
      editor: { minHeight: INITIAL_HEIGHT, overflow: 'hidden' },
      loading: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
    })
