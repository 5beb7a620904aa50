import { callAPI } from '@core/API/callAPI'
import { DateService } from '@core/Services/Dates/DateService'
import { put, select, takeLatest } from 'typed-redux-saga'
import {
  loadActiveDaysAction,
  loadActiveDaysFailedAction,
  loadActiveDaysSucceededAction,
  loadShouldShowStreakAchievementAction,
  markCurrentDayStreakShownAction,
} from './ActivityActions'
import { ActivityAPI } from './ActivityAPI'
import {
  selectCurrentStreakDuration,
  selectStreakTodayCompleted,
  selectStreakTodayShown,
} from './ActivitySelectors'
import { calculateMarkedDates } from './calculateMarkedDates'
import { getCalendarDay } from './calendarDays'

function* loadActiveDaysWorker({ payload: dateRange }: ReturnType<typeof loadActiveDaysAction>) {
  const { response, error } = yield* callAPI(
    ActivityAPI.getActiveDays,
    dateRange.startDate,
    dateRange.endDate,
  )
  yield* put(
    response
      ? loadActiveDaysSucceededAction({ activeDays: response.data, dateRange })
      : loadActiveDaysFailedAction({ error }),
  )
}

function* loadShouldShowStreakAchievementWorker({
  payload: { onComplete },
}: ReturnType<typeof loadShouldShowStreakAchievementAction>) {
  const isCompleted = yield* select(selectStreakTodayCompleted)
  const isShown = yield* select(selectStreakTodayShown)
  if (!isCompleted || isShown) {
    onComplete({ data: { shouldShow: false } })
    return
  }
  const weekStart = getCalendarDay(DateService.getStartOfWeek())
  const { response, error } = yield* callAPI(ActivityAPI.getActiveDays, weekStart, getCalendarDay())
  if (!response) {
    onComplete({ error })
    return
  }
  const markedDates = calculateMarkedDates(response.data)
  const streakValue = yield* select(selectCurrentStreakDuration)
  onComplete({ data: { shouldShow: true, data: { markedDates, streakValue } } })
}

function* markCurrentDayStreakShownWorker({
  payload: { onComplete },
}: ReturnType<typeof markCurrentDayStreakShownAction>) {
  const { error } = yield* callAPI(ActivityAPI.markCurrentDayStreakShown)
  onComplete(error)
}

export function* ActivitySaga() {
  yield* takeLatest(loadActiveDaysAction, loadActiveDaysWorker)
  yield* takeLatest(loadShouldShowStreakAchievementAction, loadShouldShowStreakAchievementWorker)
  yield* takeLatest(markCurrentDayStreakShownAction, markCurrentDayStreakShownWorker)
}
