import { DISABLED_OPACITY } from '@core/DesignSystem/Buttons/constants'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet } from 'react-native'

export const createStyles = ({ colors, fonts, isTablet }: StyleContext) => {
  const buttonMargin = isTablet ? Spacing.Six : Spacing.Four
  return StyleSheet.create({
    bar: { flexDirection: 'row', alignItems: 'center' },
    left: { position: 'absolute', left: 0 },
    // Centred on the whole bar, independent of the buttons at its sides.
    title: { position: 'absolute', left: 0, right: 0 },
    titleText: { ...fonts.paragraph.medium, color: colors.text.primary, textAlign: 'center' },
    right: { position: 'absolute', right: 0 },

    group: { flexDirection: 'row', gap: Spacing.Four, paddingHorizontal: Spacing.Four },

    leftButton: { marginLeft: buttonMargin },
    rightButton: { marginRight: buttonMargin },
    disabled: { opacity: DISABLED_OPACITY },
    buttonTitle: { ...fonts.paragraph.small, color: colors.text.primary },

    largeHeader: { marginVertical: Spacing.Two },
    largeTitle: { ...fonts.heading.h2, color: colors.text.primary },
    subtitle: { ...fonts.paragraph.medium, marginTop: Spacing.One, color: colors.text.secondary },
  })
}
