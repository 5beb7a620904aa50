import { useOnShouldShowStreakAchievement } from '@core/Components/StreakAchievement/useOnShouldShowStreakAchievement'
import { useIsFocused } from '@react-navigation/native'
import { useHomeNavigation } from './useHomeNavigation'

/** Milliseconds in which the user first sees the screen. */
const DELAY = 1000

/** Opens the streak celebration above the calling screen when it is due. */
export function useStreakAchievement() {
  const home = useHomeNavigation()
  useOnShouldShowStreakAchievement(data => home.navigate('StreakAchievement', data), {
    isFocused: useIsFocused(),
    delay: DELAY,
  })
}
