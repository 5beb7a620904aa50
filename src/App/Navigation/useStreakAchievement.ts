import { useOnShouldShowStreakAchievement } from '@core/Components/StreakAchievement/useOnShouldShowStreakAchievement'
import { useIsFocused } from '@react-navigation/native'
import { useHomeNavigation } from './useHomeNavigation'

/** Milliseconds in which the screen that came to the front is seen first. */
const DELAY = 1000

/** Opens the day's celebration over the calling screen when it is due. */
export function useStreakAchievement() {
  const home = useHomeNavigation()
  useOnShouldShowStreakAchievement(data => home.navigate('StreakAchievement', data), {
    isFocused: useIsFocused(),
    delay: DELAY,
  })
}
