import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { IS_WEB } from '@core/Platform/Flags'
import { StyleSheet } from 'react-native'

const MAX_WIDTH_TABLET = 656
const MAX_WIDTH_WEB = 480

export const createStyles = ({ colors, isTablet }: StyleContext) => {
  const column = {
    width: '100%',
    maxWidth: isTablet ? MAX_WIDTH_TABLET : MAX_WIDTH_WEB,
    alignSelf: 'center',
  } as const
  return StyleSheet.create({
    column,
    metrics: {
      padding: Spacing.Four,
      ...(!IS_WEB && {
        backgroundColor: colors.system.surface,
        borderBottomLeftRadius: Radius.L,
        borderBottomRightRadius: Radius.L,
      }),
    },
    calendar: { ...column, gap: Spacing.Three, padding: Spacing.Four },
    freezes: { alignSelf: 'center' },
  })
}
