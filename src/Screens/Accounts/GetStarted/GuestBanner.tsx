import { GradientBanner } from '@core/Components/Common/GradientBanner/GradientBanner'
import { InfoIcon } from '@core/DesignSystem/Icons/Glyphs'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet, View } from 'react-native'

/** Tells guests why they need an account now. */
export function GuestBanner({ title, body }: { title: string; body: string }) {
  const styles = useStyles(createStyles)
  return (
    <GradientBanner style={styles.banner}>
      <InfoIcon size={36} />
      <View style={styles.texts}>
        <Text style={styles.title}>{title}</Text>
        <Text style={styles.body}>{body}</Text>
      </View>
    </GradientBanner>
  )
}

const createStyles = ({ colors, fonts, isTablet }: StyleContext) =>
  StyleSheet.create({
    banner: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: Spacing.Three,
      padding: isTablet ? Spacing.Six : Spacing.Four,
      marginBottom: Spacing.Six,
    },
    texts: { flex: 1, gap: Spacing.One },
    title: { ...fonts.heading.h4, color: colors.text.primary },
    body: { ...fonts.paragraph.small, color: colors.text.primary },
  })
