import { StreakIcon } from '@core/DesignSystem/Icons/Glyphs'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { StyleSheet, View } from 'react-native'

type Props = {
  /** True when today already counts. */
  isActive: boolean
  /** In days. */
  value: number
}

/** A flame that burns once today's goal is reached. */
export function StreakIndicatorView({ isActive, value }: Props) {
  const styles = useStyles(createStyles)
  return (
    <View
      role="img"
      aria-label={`${value} ${CoreI18n.t('Activity_DaysStreak', { value })}`}
      style={styles.row}
    >
      <StreakIcon colorToken={isActive ? 'colors.orange' : 'system.onSurfaceSecondary'} />
      <Text style={styles.value} maxFontSizeMultiplier={2}>
        {value}
      </Text>
    </View>
  )
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', gap: Spacing.Half },
    value: { ...fonts.heading.h4, color: colors.system.onSurface },
  })
