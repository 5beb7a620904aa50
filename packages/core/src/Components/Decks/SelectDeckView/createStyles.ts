import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { IS_WEB } from '@core/Platform/Flags'
import { StyleSheet } from 'react-native'

export const createStyles = ({ colors, isTablet }: StyleContext) => {
  // Aligns the places above the list and the button below it with the list's rows.
  const horizontalSpace = isTablet ? Spacing.Six : Spacing.Four
  return StyleSheet.create({
    // In browsers the dialog is as high as its content.
    container: {
      flexGrow: 1,
      flexShrink: 1,
      ...(!IS_WEB && { flex: 1, backgroundColor: colors.system.surface }),
    },
    place: { paddingHorizontal: horizontalSpace, paddingVertical: Spacing.Three },
    button: { marginHorizontal: horizontalSpace, marginVertical: Spacing.Four },
  })
}
