import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { ZIndex } from '@core/DesignSystem/Tokens/ZIndex'
import { StyleSheet } from 'react-native'

const LINE_WIDTH = 3

export const createStyles = ({ colors }: StyleContext) =>
  StyleSheet.create({
    container: { flex: 1 },
    dropLine: {
      position: 'absolute',
      left: Spacing.Four,
      right: Spacing.Four,
      height: LINE_WIDTH,
      marginTop: -LINE_WIDTH / 2,
      borderRadius: Radius.Full,
      backgroundColor: colors.system.primary,
      zIndex: ZIndex.one,
    },
  })
