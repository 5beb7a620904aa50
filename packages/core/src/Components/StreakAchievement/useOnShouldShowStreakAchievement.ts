import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import {
  loadShouldShowStreakAchievementAction,
  type StreakAchievementCheck,
  type StreakAchievementData,
} from '@core/Store/Activity/ActivityActions'
import { selectStreakTodayCompleted } from '@core/Store/Activity/ActivitySelectors'
import { getCalendarDay } from '@core/Store/Activity/calendarDays'
import { selectUserId } from '@core/Store/Auth/AuthSelectors'
import { TempStorage } from '@core/Store/Utils/TempStorage'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { useEffect } from 'react'

type Options = {
  /** True while the screen is in front. Leaving it cancels a celebration that is not shown yet. */
  isFocused: boolean
  /** Milliseconds to wait first. */
  delay?: number
}

/** Calls back once a day, when today's goal is reached and the screen in front can celebrate it. */
export function useOnShouldShowStreakAchievement(
  onShow: (data: StreakAchievementData) => void,
  { isFocused, delay = 0 }: Options,
) {
  const dispatch = useAppDispatch()
  const show = useLatestCallback(onShow)
  // The service may report the day as completed only after the study screen was closed.
  const isTodayCompleted = useAppSelector(selectStreakTodayCompleted)
  const userId = useAppSelector(selectUserId)

  useEffect(() => {
    if (!isFocused || !isTodayCompleted) return
    let isOver = false
    let timer: ReturnType<typeof setTimeout> | undefined
    const streak = `${userId} ${getCalendarDay()}`
    const onComplete = ({ data }: StreakAchievementCheck) => {
      if (isOver || !data?.shouldShow || TempStorage.shownStreak === streak) return
      timer = setTimeout(() => {
        TempStorage.shownStreak = streak
        show(data.data)
      }, delay)
    }
    dispatch(loadShouldShowStreakAchievementAction({ onComplete }))
    return () => {
      isOver = true
      clearTimeout(timer)
    }
  }, [dispatch, show, isFocused, isTodayCompleted, userId, delay])
}
