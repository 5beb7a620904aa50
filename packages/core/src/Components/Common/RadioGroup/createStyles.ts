import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet } from 'react-native'

export const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    button: { flexDirection: 'row', alignItems: 'center' },
    inGroup: { marginBottom: Spacing.Five },
    mark: {
      width: 16,
      height: 16,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 2,
      borderRadius: Radius.Full,
      borderColor: colors.system.onSurfaceSecondary,
    },
    markSelected: { borderColor: colors.text.primary },
    dot: { width: 8, height: 8, borderRadius: Radius.Full, backgroundColor: colors.text.primary },
    label: { flex: 1, marginLeft: Spacing.Two },
    text: { ...fonts.paragraph.medium, color: colors.text.primary },
  })
