import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { WEB_MAX_CONTENT_WIDTH } from '@core/DesignSystem/Tokens/Layout'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { IS_ANDROID } from '@core/Platform/Flags'
import { StyleSheet } from 'react-native'

export const createStyles =
  (bottomInset: number) =>
  ({ colors, fonts, isTablet }: StyleContext) =>
    StyleSheet.create({
      content: {
        width: '100%',
        maxWidth: WEB_MAX_CONTENT_WIDTH,
        alignSelf: 'center',
        paddingHorizontal: isTablet ? Spacing.Zero : Spacing.Five,
        paddingBottom: (IS_ANDROID ? Spacing.Twelve : Spacing.Six) + bottomInset,
      },
      row: {
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'space-between',
        gap: Spacing.Two,
        paddingVertical: Spacing.Three,
      },
      label: { ...fonts.paragraph.medium, flexShrink: 1, color: colors.text.primary },
    })
