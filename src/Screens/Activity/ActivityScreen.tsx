import { ActivityView } from '@core/Components/Activity/ActivityView'
import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'
import { ScrollView } from '@core/DesignSystem/ScrollView/ScrollView'
import { useLogOnceOnMount } from '@core/Services/Analytics/hooks/useLogOnceOnMount'
import { useActivityMetrics } from '@core/Store/Activity/hooks/useActivityMetrics'

export default function ActivityScreen() {
  const { currentStreakDuration, longestStreakDuration, totalActiveDays } = useActivityMetrics()
  useLogOnceOnMount('view_activity_screen', {
    active_days: totalActiveDays,
    day_streak: currentStreakDuration,
    longest_streak: longestStreakDuration,
  })
  return (
    <BaseScreen background="gray">
      <ScrollView withNavigationBarSeparator withTopBounceBackgroundFix contentPaddingMode="bottom">
        <ActivityView />
      </ScrollView>
    </BaseScreen>
  )
}
