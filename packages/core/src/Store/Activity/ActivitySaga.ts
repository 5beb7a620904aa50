import { callAPI } from '@core/API/callAPI'
import { DateService } from '@core/Services/Dates/DateService'
import { jwtDecode } from 'jwt-decode'
import { fork, put, select, takeEvery, takeLatest } from 'typed-redux-saga'
import type { AppState } from '../AppState'
import { updateUserSucceededAction, validateTokenAction } from '../Auth/AuthActions'
import { AnswersOutbox } from '../Learning/AnswersOutbox'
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
import { checkIsFromToday, getCalendarDay } from './calendarDays'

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
  // Grades that arrive late bring tokens with the streak of their day, which would be celebrated in place of today's.
  const oldestGrade = AnswersOutbox.getOldestTime()
  const isAboutToday = oldestGrade === undefined || checkIsFromToday(oldestGrade)
  if (!isCompleted || isShown || !isAboutToday) {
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

/**
 * The token tells whether the user has reached the goal of the day on which it was issued. Offline no new token arrives
 * the next day, and the streak would still look safe.
 */
function* beginNewDay() {
  const { token, user } = yield* select(({ auth }: AppState) => auth)
  if (!token || !user) return
  const tokenDay = getCalendarDay(DateService.getDate(jwtDecode(token).iat ?? 0))
  if (tokenDay === getCalendarDay()) return
  const streak = { ...user.streak, todayCompleted: false, todayShown: false }
  yield* put(updateUserSucceededAction({ user: { ...user, streak } }))
}

export function* ActivitySaga() {
  yield* fork(beginNewDay)
  yield* takeEvery(validateTokenAction, beginNewDay)
  yield* takeLatest(loadActiveDaysAction, loadActiveDaysWorker)
  yield* takeLatest(loadShouldShowStreakAchievementAction, loadShouldShowStreakAchievementWorker)
  yield* takeLatest(markCurrentDayStreakShownAction, markCurrentDayStreakShownWorker)
}
