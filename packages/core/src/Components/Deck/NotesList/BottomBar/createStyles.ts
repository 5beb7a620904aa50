import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { WEB_MAX_CONTENT_WIDTH } from '@core/DesignSystem/Tokens/Layout'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { IS_WEB } from '@core/Platform/Flags'
import { StyleSheet } from 'react-native'
import { checkIsWide } from '../../General/checkIsWide'

export const createStyles = (bottomInset: number) => (context: StyleContext) => {
  const { colors, fonts } = context
  return StyleSheet.create({
    bar: {
      position: 'absolute',
      left: 0,
      right: 0,
      bottom: 0,
      alignItems: 'center',
      paddingBottom: bottomInset,
      borderTopWidth: 1,
      borderTopColor: colors.elements.outline,
      backgroundColor: colors.system.surface,
    },
    barContent: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: Spacing.Three,
      width: '100%',
      maxWidth: IS_WEB ? WEB_MAX_CONTENT_WIDTH : undefined,
      minHeight: 64,
      paddingHorizontal: Spacing.Four,
    },
    selection: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: Spacing.Three },
    count: { flexShrink: 1 },
    countText: { ...fonts.button[checkIsWide(context) ? 'medium' : 'small'], color: colors.text.primary },
    limit: { ...fonts.caption.small, color: colors.text.secondary },
    actions: { flexDirection: 'row', gap: Spacing.One },
  })
}
