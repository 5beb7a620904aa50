import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { createFont } from '@core/DesignSystem/Tokens/createFont'
import { FontWeight } from '@core/DesignSystem/Tokens/FontWeight'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet } from 'react-native'

export const createStyles = ({ colors }: StyleContext) =>
  StyleSheet.create({
    content: { alignItems: 'center', justifyContent: 'center', gap: Spacing.Three },
    text: { ...createFont(20, FontWeight.W600), color: colors.constants.primaryGrey },
    // Not by opacity, which Android ignores for a part of a text.
    hiddenWord: { color: colors.system.transparent },
  })
