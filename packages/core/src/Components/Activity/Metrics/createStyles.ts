import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { IS_WEB } from '@core/Platform/Flags'
import { StyleSheet } from 'react-native'

export const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    rows: { gap: Spacing.Three },
    row: { flexDirection: 'row', gap: Spacing.Three },

    tile: {
      flexGrow: 1,
      alignItems: 'center',
      justifyContent: 'center',
      paddingVertical: Spacing.Three,
      paddingHorizontal: Spacing.Two,
      borderRadius: Radius.L,
      // On phones and tablets the tiles lie on a surface, in browsers on the page itself.
      backgroundColor: IS_WEB ? colors.system.surface : colors.surface.surface2,
    },
    large: { flexBasis: 1 },
    small: { flexDirection: 'row', gap: Spacing.One },
    figure: { flexDirection: 'row', alignItems: 'center', gap: Spacing.One },
    value: { ...fonts.progress.medium, color: colors.text.primary },
    smallValue: { ...fonts.heading.h4, color: colors.text.primary },
    caption: { ...fonts.paragraph.small, color: colors.text.secondary, textAlign: 'center' },

    help: { position: 'absolute', right: Spacing.Four, top: 0, bottom: 0, justifyContent: 'center' },
    explanation: { gap: Spacing.Two },
    explanationTitle: { ...fonts.heading.h3, color: colors.text.primary, textAlign: 'center' },
    explanationBody: { ...fonts.paragraph.medium, color: colors.text.primary, textAlign: 'center' },
  })
