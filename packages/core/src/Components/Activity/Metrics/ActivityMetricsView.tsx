import { LongestStreakIcon, SelectIcon, StreakIcon } from '@core/DesignSystem/Icons/Glyphs'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { View } from 'react-native'
import { ActiveDaysHelp } from './ActiveDaysHelp'
import { createStyles } from './createStyles'
import { MetricView } from './MetricView'

/** All values are in days. */
type Props = { streak: number; longestStreak: number; activeDays: number }

export function ActivityMetricsView({ streak, longestStreak, activeDays }: Props) {
  const styles = useStyles(createStyles)
  return (
    <View style={styles.rows}>
      <View style={styles.row}>
        <MetricView
          size="large"
          icon={<StreakIcon size={32} colorToken="colors.orange" />}
          value={streak}
          title={CoreI18n.t('Activity_DaysStreak', { value: streak })}
        />
        <MetricView
          size="large"
          icon={<LongestStreakIcon size={32} colorToken="colors.orange" />}
          value={longestStreak}
          title={CoreI18n.t('ActivityMetricsView_LongestStreak')}
        />
      </View>
      <View>
        <MetricView
          size="small"
          icon={<SelectIcon colorToken="system.primary" />}
          value={activeDays}
          title={CoreI18n.t('ActivityMetricsView_ActiveDays', { value: activeDays })}
        />
        <View style={styles.help}>
          <ActiveDaysHelp />
        </View>
      </View>
    </View>
  )
}
