import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { DEFAULT_NAVIGATION_BAR_HEIGHT } from '@core/DesignSystem/Tokens/Layout'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { TOOLBAR_HEIGHT } from '@editor/Toolbar/constants'
import { StyleSheet } from 'react-native'

export const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    container: { flex: 1, backgroundColor: colors.system.surface },
    header: {
      flexDirection: 'row',
      alignItems: 'center',
      height: DEFAULT_NAVIGATION_BAR_HEIGHT,
      borderBottomWidth: 1,
      borderBottomColor: colors.elements.outline,
    },
    // Both sides take the same room, so that the title stands in the middle until it needs more.
    side: { flexGrow: 1, flexBasis: 0, minWidth: 'auto', flexDirection: 'row', alignItems: 'center' },
    end: { justifyContent: 'flex-end', gap: Spacing.Three, paddingHorizontal: Spacing.Four },
    title: { ...fonts.paragraph.medium, flexShrink: 1, textAlign: 'center', color: colors.text.primary },
    highlight: { color: colors.text.secondary },
    body: { flex: 1 },
    saving: { pointerEvents: 'none' },
    // The toolbar comes and goes with the focus. A dialog would grow and shrink with it.
    toolbar: { minHeight: TOOLBAR_HEIGHT },
  })
