import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet } from 'react-native'
import { checkIsWide } from '../checkIsWide'

export const createStyles = (context: StyleContext) => {
  const { colors, fonts } = context
  const isWide = checkIsWide(context)
  const textAlign = isWide ? 'left' : 'center'
  return StyleSheet.create({
    container: {
      flexDirection: isWide ? 'row' : 'column',
      alignItems: 'center',
      gap: isWide ? Spacing.Six : Spacing.Two,
    },
    texts: { flexShrink: 1, alignItems: isWide ? 'flex-start' : 'center', gap: Spacing.Two },
    title: { ...fonts.heading.h3, color: colors.text.primary, textAlign },
    remaining: { flexDirection: isWide ? 'row' : 'column', alignItems: 'center', gap: Spacing.One },
    countdownLine: { flexDirection: 'row', alignItems: 'center', gap: Spacing.One },
    text: { ...fonts.paragraph.small, color: colors.text.secondary, textAlign },
    countdown: { ...fonts.button.small, color: colors.text.primary },
    button: { alignSelf: isWide ? 'flex-start' : 'center', marginTop: Spacing.Two },
  })
}
