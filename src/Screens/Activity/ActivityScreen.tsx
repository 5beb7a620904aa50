import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { ActivityView } from '@core/Components/Activity/ActivityView'
import { ActivitySharingModal } from '@core/Components/Activity/Sharing/ActivitySharingModal'
import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'
import { NavigationBarButtonsGroup } from '@core/Components/Common/NavigationBar/NavigationBarButtonsGroup'
import { NavigationBarTouchableIcon } from '@core/Components/Common/NavigationBar/NavigationBarTouchableIcon'
import { useBoolean } from '@core/DesignSystem/Hooks/useBoolean'
import { ShareIcon } from '@core/DesignSystem/Icons/Glyphs'
import { ScrollView } from '@core/DesignSystem/ScrollView/ScrollView'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { useLogOnceOnMount } from '@core/Services/Analytics/hooks/useLogOnceOnMount'
import { useActivityMetrics } from '@core/Store/Activity/hooks/useActivityMetrics'
import type { StackScreenProps } from '@react-navigation/stack'
import { useLayoutEffect } from 'react'

type Props = StackScreenProps<HomeNavigatorParams, 'Activity'>

export default function ActivityScreen({ navigation }: Props) {
  const [isSharing, startSharing, stopSharing] = useBoolean()
  const { currentStreakDuration, longestStreakDuration, totalActiveDays } = useActivityMetrics()
  useLogOnceOnMount('view_activity_screen', {
    active_days: totalActiveDays,
    day_streak: currentStreakDuration,
    longest_streak: longestStreakDuration,
  })
  useLayoutEffect(() => {
    navigation.setOptions({
      headerRight: () => (
        <NavigationBarButtonsGroup>
          <NavigationBarTouchableIcon
            icon={ShareIcon}
            accessibilityLabel="share"
            testID="header_right_share"
            spokenName={CoreI18n.t('Common_Share')}
            onPress={startSharing}
          />
        </NavigationBarButtonsGroup>
      ),
    })
  }, [navigation, startSharing])

  return (
    <BaseScreen background="gray">
      <ScrollView withNavigationBarSeparator withTopBounceBackgroundFix contentPaddingMode="bottom">
        <ActivityView />
      </ScrollView>
      <ActivitySharingModal
        isVisible={isSharing}
        onClose={stopSharing}
        mode="activityAndStreak"
        placement="activity_screen"
      />
    </BaseScreen>
  )
}
