import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet } from 'react-native'

const HEIGHT = 60

export const createStyles = ({ isTablet }: StyleContext) =>
  StyleSheet.create({
    header: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      height: HEIGHT,
      paddingHorizontal: Spacing.Four,
    },
    side: { minWidth: 30, minHeight: 30, alignItems: 'center', justifyContent: 'center' },
    center: { flex: 1, marginHorizontal: Spacing.Four },
    progress: isTablet ? { width: 500, alignSelf: 'center' } : {},
  })
