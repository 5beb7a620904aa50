import { StyleSheet } from 'react-native'
import type { StyleContext } from '../Themes/StyleContext'
import { Radius } from '../Tokens/Radius'
import { Spacing } from '../Tokens/Spacing'

export const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    bubble: { padding: Spacing.One, borderRadius: Radius.S },
    content: { alignItems: 'center', gap: Spacing.One },
    title: { ...fonts.caption.medium, color: colors.constants.white },
    fallbackTitle: { ...fonts.caption.small, color: colors.text.secondary },
    image: { width: 208, height: 208, borderRadius: Radius.S },
    keys: { ...fonts.caption.small, color: colors.text.secondary, textAlign: 'center' },
    key: {
      paddingHorizontal: Spacing.One,
      borderRadius: Radius.XS,
      color: colors.constants.black,
      backgroundColor: colors.constants.white,
    },
  })
