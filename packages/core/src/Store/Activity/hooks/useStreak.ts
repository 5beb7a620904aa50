import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { selectCurrentStreakDuration, selectStreakTodayCompleted } from '../ActivitySelectors'

export const useStreak = () => ({
  todayCompleted: useAppSelector(selectStreakTodayCompleted),
  currentDuration: useAppSelector(selectCurrentStreakDuration),
})
