import { StyleSheet } from 'react-native'
import type { StyleContext } from '../Themes/StyleContext'
import { Spacing } from '../Tokens/Spacing'

export const createStyles = ({ colors }: StyleContext) =>
  StyleSheet.create({
    line: { backgroundColor: colors.elements.outline },
    horizontal: { height: 1 },
    vertical: { width: 1 },
    fixedHeight: { height: Spacing.Five },
    cellMargin: { marginHorizontal: Spacing.Four },
  })
