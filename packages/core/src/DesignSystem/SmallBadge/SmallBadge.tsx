import { StyleSheet, View } from 'react-native'
import { Text } from '../Text/Text'
import type { StyleContext } from '../Themes/StyleContext'
import { useStyles } from '../Themes/useStyles'
import { Radius } from '../Tokens/Radius'
import { Spacing } from '../Tokens/Spacing'

/** A short marker beside a title, such as "Beta". */
export function SmallBadge({ label }: { label: string }) {
  const styles = useStyles(createStyles)
  return (
    <View style={styles.badge}>
      <Text style={styles.label}>{label}</Text>
    </View>
  )
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    badge: {
      alignItems: 'center',
      justifyContent: 'center',
      padding: Spacing.One,
      borderRadius: Radius.S,
      backgroundColor: colors.system.primary,
    },
    label: { ...fonts.caption.small, color: colors.text.onColor },
  })
