import { NavigationBarButton } from '@core/Components/Common/NavigationBar/NavigationBarButton'
import { StreakIndicatorView } from '@core/Components/StreakAchievement/StreakIndicatorView'
import { useStreak } from '@core/Store/Activity/hooks/useStreak'

type Props = { isDisabled: boolean; onPress: () => void }

export function NavigationBarStreakIndicatorButton({ isDisabled, onPress }: Props) {
  const { todayCompleted, currentDuration } = useStreak()
  return (
    <NavigationBarButton
      accessibilityLabel="streak_indicator_button"
      position="left"
      isDisabled={isDisabled}
      onPress={onPress}
    >
      <StreakIndicatorView isActive={todayCompleted} value={currentDuration} />
    </NavigationBarButton>
  )
}
