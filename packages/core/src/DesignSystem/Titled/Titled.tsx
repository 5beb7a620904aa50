import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Text } from '../Text/Text'
import type { StyleContext } from '../Themes/StyleContext'
import { useStyles } from '../Themes/useStyles'
import { Spacing } from '../Tokens/Spacing'

type Props = {
  /** May contain `<highlight>` tags. */
  title?: ReactNode
  children?: ReactNode
  style?: StyleProp<ViewStyle>
}

/** Content with a label above it. */
export function Titled({ title, children, style }: Props) {
  const styles = useStyles(createStyles)
  return (
    <View style={style}>
      {typeof title === 'string' && title !== '' ? (
        <Text style={styles.title} textStyles={{ highlight: styles.highlight }}>
          {title}
        </Text>
      ) : (
        title
      )}
      {children}
    </View>
  )
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    title: {
      ...fonts.caption.medium,
      color: colors.text.secondary,
      marginLeft: Spacing.Two,
      marginBottom: Spacing.One,
    },
    highlight: { color: colors.text.primary },
  })
