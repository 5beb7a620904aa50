import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { StyleSheet } from 'react-native'

const DIAMETERS = { small: 24, medium: 64, large: 96 }
export type AvatarSize = keyof typeof DIAMETERS

export const createStyles =
  (size: AvatarSize) =>
  ({ colors, fonts }: StyleContext) => {
    const diameter = DIAMETERS[size]
    return StyleSheet.create({
      container: {
        width: diameter,
        height: diameter,
        borderRadius: diameter / 2,
        alignItems: 'center',
        justifyContent: 'center',
      },
      letter: {
        ...fonts.heading.h2,
        fontSize: diameter * 0.42,
        lineHeight: diameter * 0.6,
        color: colors.constants.white,
      },
    })
  }
