import { StreakIcon } from '@core/DesignSystem/Icons/Glyphs'
import { Text } from '@core/DesignSystem/Text/Text'
import { type StyleContext, useStyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { useLogEventOnMount } from '@core/Services/Analytics/hooks/useLogEventOnMount'
import type { StreakAchievementData } from '@core/Store/Activity/ActivityActions'
import { StyleSheet, View } from 'react-native'
import { AnimatedNumber } from './AnimatedNumber'
import { AnimatedStreakWeekView } from './AnimatedStreakWeekView'

type Props = StreakAchievementData & {
  /** Milliseconds before the number rolls. */
  initialDelay: number
}

/** The new streak, one day longer than yesterday. */
export function StreakAchievementView({ streakValue, markedDates, initialDelay }: Props) {
  const { fonts, colors } = useStyleContext()
  const styles = useStyles(createStyles)
  useLogEventOnMount('view_congrats_activity_screen', { day_streak: streakValue })
  return (
    <View style={styles.container}>
      <View style={styles.streak}>
        <StreakIcon size={64} colorToken="colors.orange" />
        <AnimatedNumber
          initialValue={streakValue - 1}
          value={streakValue}
          initialDelay={initialDelay}
          fontStyle={fonts.progress.xxLarge}
          color={colors.text.primary}
        />
      </View>
      <Text role="heading" aria-level={1} style={styles.caption}>
        {CoreI18n.t('Activity_DaysStreak', { value: streakValue })}
      </Text>
      <AnimatedStreakWeekView markedDates={markedDates} />
    </View>
  )
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    container: { alignItems: 'center' },
    streak: { flexDirection: 'row', alignItems: 'center', gap: Spacing.Two, marginLeft: -Spacing.Three },
    caption: { ...fonts.progress.small, marginBottom: Spacing.Eight, color: colors.text.secondary },
  })
