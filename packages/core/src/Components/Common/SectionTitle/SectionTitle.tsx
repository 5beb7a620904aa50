import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native'

/** The caption over a group of rows. */
export function SectionTitle({ title, style }: { title: string; style?: StyleProp<TextStyle> }) {
  const styles = useStyles(createStyles)
  return (
    <Text role="heading" aria-level={2} style={[styles.title, style]}>
      {title}
    </Text>
  )
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    title: {
      ...fonts.caption.medium,
      marginTop: Spacing.Two,
      marginBottom: Spacing.One,
      marginHorizontal: Spacing.Four,
      color: colors.text.secondary,
      textTransform: 'uppercase',
    },
  })
