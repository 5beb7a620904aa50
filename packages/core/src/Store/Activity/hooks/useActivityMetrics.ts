import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import {
  selectCurrentStreakDuration,
  selectLongestStreakDuration,
  selectStreakTotalActiveDays,
} from '../ActivitySelectors'

export const useActivityMetrics = () => ({
  currentStreakDuration: useAppSelector(selectCurrentStreakDuration),
  longestStreakDuration: useAppSelector(selectLongestStreakDuration),
  totalActiveDays: useAppSelector(selectStreakTotalActiveDays),
})
