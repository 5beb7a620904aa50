import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { createFont } from '@core/DesignSystem/Tokens/createFont'
import { FontWeight } from '@core/DesignSystem/Tokens/FontWeight'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet } from 'react-native'
import { getResponsiveFonts } from '../Layout/getResponsiveFonts'

/** In lower windows, such as a phone in landscape, the texts need all the room. */
const LOWEST_WITH_BELL = 480

export const createStyles = ({ colors, width, height, isTablet }: StyleContext) => {
  const fonts = getResponsiveFonts(width, isTablet)
  const scale = Math.min(width / 390, 1)
  // Fits between the headline and the buttons.
  const bellWidth = Math.min(512 * scale, Math.max(height - 270, 120))
  return StyleSheet.create({
    bell: {
      display: height < LOWEST_WITH_BELL ? 'none' : 'flex',
      position: 'absolute',
      top: 160 * scale,
      left: (width - bellWidth) / 2,
      width: bellWidth,
    },
    sample: { marginTop: 'auto' },
    notification: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: Spacing.Three,
      padding: Spacing.Four,
      borderRadius: Radius.XL,
      backgroundColor: colors.system.surface,
      shadowColor: colors.constants.black,
      shadowOffset: { width: 0, height: 1 },
      shadowOpacity: 0.1,
      shadowRadius: 3,
      elevation: 2,
    },
    message: { flex: 1, gap: Spacing.Half },
    head: { flexDirection: 'row', justifyContent: 'space-between', gap: Spacing.Two },
    subject: { ...fonts.caption.medium, flexShrink: 1, color: colors.text.secondary },
    time: { ...fonts.caption.medium, color: colors.text.disabled },
    body: { ...fonts.heading.h4, color: colors.text.primary },
    later: { ...createFont(16, FontWeight.W600), color: colors.text.secondary },
  })
}
