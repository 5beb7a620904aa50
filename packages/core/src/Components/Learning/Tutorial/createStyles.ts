import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { IS_WEB } from '@core/Platform/Flags'
import { StyleSheet } from 'react-native'

export const calcualateScrollViewPaddingTOp = (isTablet: boolean) => {
  if (IS_WEB) return Spacing.Seven
  return isTablet ? Spacing.Nine : Spacing.Four
}

export const createStyles = ({ colors, fonts, isPhone, isTablet }: StyleContext) => {
  const text = { ...fonts.paragraph.medium, color: colors.text.primary, textAlign: 'center' } as const
  return StyleSheet.create({
    card: { marginTop: Spacing.One, paddingBottom: Spacing.Two },
    scrollView: { flex: 1 },
    content: {
      paddingTop: calcualateScrollViewPaddingTOp(isTablet),
      paddingBottom: Spacing.Two,
      paddingHorizontal: isPhone ? Spacing.Five : Spacing.Ten,
    },
    front: { alignItems: 'center', gap: Spacing.Three, marginBottom: Spacing.Five },
    label: {
      overflow: 'hidden',
      padding: Spacing.Two,
      borderRadius: Radius.S,
      backgroundColor: colors.system.backgroundPrimaryLight,
      color: colors.system.primary,
      ...fonts.paragraph.medium,
    },
    title: { ...fonts.heading.h3, color: colors.text.primary, textAlign: 'center' },
    back: { alignItems: 'center', gap: Spacing.Six, marginTop: Spacing.Five },
    text,
    highlight: { color: colors.system.primary },

    illustration: { flexDirection: 'row', alignItems: 'center', alignSelf: 'center' },
    easy: {
      width: isPhone ? 101 : 108,
      height: isPhone ? 67 : 80,
      alignItems: 'center',
      justifyContent: 'center',
      marginRight: Spacing.Eight,
      borderRadius: Radius.S,
      backgroundColor: colors.learnButtons.bg.easy,
    },
    easyTitle: { ...fonts.heading.h3, color: colors.learnButtons.text.easy },
    easyTime: { ...fonts.heading.h4, color: colors.learnButtons.text.easy, opacity: 0.6 },
    time: {
      width: 166,
      padding: Spacing.Two,
      borderRadius: Radius.S,
      backgroundColor: colors.system.background,
    },
    timeText: { ...fonts.paragraph.large, color: colors.text.primary },
    arrow: { position: 'absolute', left: 88, top: isPhone ? 32 : 40 },

    footer: { alignItems: 'center', paddingBottom: Spacing.Two },
    separator: { alignSelf: 'stretch', marginBottom: Spacing.One },
  })
}
