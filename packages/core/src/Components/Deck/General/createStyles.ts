import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet } from 'react-native'
import { checkIsWide } from './checkIsWide'

export const createStyles = (context: StyleContext) =>
  StyleSheet.create({
    container: { gap: Spacing.Five, paddingTop: checkIsWide(context) ? Spacing.Eight : Spacing.Four },
  })
