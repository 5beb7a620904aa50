import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet } from 'react-native'

export const createStyles = ({ fonts }: StyleContext) =>
  StyleSheet.create({
    cell: { paddingHorizontal: Spacing.Four, paddingBottom: Spacing.Two },
    titleBesideButton: { marginRight: Spacing.Seven },
    corner: { position: 'absolute', top: Spacing.Four, right: Spacing.Eight },
    tags: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      columnGap: Spacing.Three,
      rowGap: Spacing.One,
      marginBottom: Spacing.Two,
      marginRight: Spacing.Seven,
    },
    tag: { flexDirection: 'row', alignItems: 'center', gap: Spacing.Two },
    tagLabel: fonts.caption.medium,
  })
