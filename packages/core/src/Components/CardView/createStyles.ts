import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Opacity } from '@core/DesignSystem/Tokens/Opacity'
import { StyleSheet } from 'react-native'

export const createStyles = ({ colors }: StyleContext) =>
  StyleSheet.create({
    container: { flex: 1, overflow: 'hidden' },
    page: { flex: 1, backgroundColor: colors.system.transparent, opacity: Opacity.Ten },
    pageOnItsWay: { flex: 1, backgroundColor: colors.system.transparent, opacity: Opacity.None },
  })
