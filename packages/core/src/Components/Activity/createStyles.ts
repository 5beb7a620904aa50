import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet } from 'react-native'

const MAX_WIDTH_TABLET = 656
const MAX_WIDTH_WEB = 480

export const createStyles = ({ colors, isTablet }: StyleContext) =>
  StyleSheet.create({
    column: {
      width: '100%',
      maxWidth: isTablet ? MAX_WIDTH_TABLET : MAX_WIDTH_WEB,
      alignSelf: 'center',
      gap: Spacing.Three,
    },
    section: { padding: Spacing.Four },
    metrics: {
      backgroundColor: colors.system.surface,
      borderBottomLeftRadius: Radius.L,
      borderBottomRightRadius: Radius.L,
    },
    freezes: { alignSelf: 'center' },
  })
