import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet, View } from 'react-native'

export function SectionHeader({ title, subtitle }: { title: string; subtitle?: string }) {
  const styles = useStyles(createStyles)
  return (
    <View style={styles.header}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      {!!subtitle && <Text style={styles.subtitle}>{subtitle}</Text>}
    </View>
  )
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    header: { gap: Spacing.One },
    title: { ...fonts.heading.h3, color: colors.text.primary },
    subtitle: { ...fonts.paragraph.medium, color: colors.text.primary },
  })
