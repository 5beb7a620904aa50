import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet } from 'react-native'

export const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    tag: { flexDirection: 'row', alignItems: 'center', gap: Spacing.Two },
    tagLabel: { ...fonts.caption.medium, color: colors.system.error },
    frozenTag: { alignSelf: 'center', marginVertical: Spacing.Four },
  })
