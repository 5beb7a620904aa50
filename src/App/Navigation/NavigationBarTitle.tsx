import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { StyleSheet } from 'react-native'

type Props = {
  title: string
  /** The number of items. 0 is hidden. */
  value?: number
}

export function NavigationBarTitle({ title, value }: Props) {
  const styles = useStyles(createStyles)
  return (
    <Text role="heading" aria-level={1} numberOfLines={1} allowFontScaling={false} style={styles.title}>
      {title}
      {!!value && <Text style={styles.value}>{` (${value})`}</Text>}
    </Text>
  )
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    title: { ...fonts.paragraph.medium, color: colors.text.primary },
    value: { color: colors.text.secondary },
  })
