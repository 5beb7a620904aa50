import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { WEB_MAX_CONTENT_WIDTH } from '@core/DesignSystem/Tokens/Layout'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { IS_WEB } from '@core/Platform/Flags'
import { StyleSheet } from 'react-native'
import { checkIsWide } from '../../General/checkIsWide'

export const createStyles = (context: StyleContext) => {
  const { colors, fonts, isPhone } = context
  return StyleSheet.create({
    message: { alignItems: 'center', gap: Spacing.Three, padding: Spacing.Six },
    text: { ...fonts.paragraph.medium, color: colors.text.secondary, textAlign: 'center' },
    button: { alignSelf: 'center' },

    deck: {
      flex: 1,
      alignSelf: 'center',
      width: '100%',
      maxWidth: IS_WEB ? WEB_MAX_CONTENT_WIDTH : undefined,
      paddingTop: checkIsWide(context) ? Spacing.Eight : Spacing.Four,
    },
    deckName: { paddingHorizontal: Spacing.Four },
    deckContent: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      gap: Spacing.Six,
      padding: Spacing.Four,
      paddingBottom: Spacing.Thirty,
    },
    deckText: { ...fonts.heading.h4, color: colors.text.primary, textAlign: 'center' },
    deckButton: { alignSelf: 'center', minWidth: isPhone ? 180 : 260, paddingHorizontal: Spacing.Six },
  })
}
