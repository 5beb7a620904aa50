import { useOnShouldShowStreakAchievement } from '@core/Components/StreakAchievement/useOnShouldShowStreakAchievement'
import { useIsOnTop } from '@core/DesignSystem/Layers/useIsOnTop'
import { useIsFocused } from '@react-navigation/native'
import { useHomeNavigation } from './useHomeNavigation'

/** Milliseconds in which the user first sees the screen. */
const DELAY = 1000

/** Opens the streak celebration above the calling screen when it is due. */
export function useStreakAchievement() {
  const home = useHomeNavigation()
  const isFocused = useIsFocused()
  // A menu that the user has opened meanwhile would lie over the celebration.
  const isOnTop = useIsOnTop()
  useOnShouldShowStreakAchievement(data => home.navigate('StreakAchievement', data), {
    isFocused: isFocused && isOnTop,
    delay: DELAY,
  })
}
