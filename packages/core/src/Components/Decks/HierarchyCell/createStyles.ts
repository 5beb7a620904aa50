import { DISABLED_OPACITY } from '@core/DesignSystem/Buttons/constants'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet } from 'react-native'

/** The width of a row's button, with the space beside it. */
export const HIERARCHY_NESTING_STEP = 24 + Spacing.Two

export const createStyles = ({ colors, fonts, isTablet }: StyleContext) =>
  StyleSheet.create({
    cell: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: Spacing.Two,
      minHeight: Spacing.Thirteen,
      paddingVertical: Spacing.Two,
      paddingRight: isTablet ? Spacing.Six : Spacing.Four,
      borderBottomWidth: 1,
      borderBottomColor: colors.elements.outline,
    },
    hovered: { backgroundColor: colors.system.onSurfaceHovered },
    main: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: Spacing.Two },
    title: { ...fonts.paragraph.medium, flex: 1, textAlign: 'left', color: colors.text.primary },
    disabled: { opacity: DISABLED_OPACITY },
    button: { position: 'absolute', top: 0, bottom: 0, justifyContent: 'center' },
  })
