import type { AppState } from '@core/Store/AppState'
import { SUCCESS_CONTENT_STATE } from '@core/Store/Utils/ContentState'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { useCallback, useEffect } from 'react'
import { useStore } from 'react-redux'
import { loadActiveDaysAction } from '../ActivityActions'
import {
  selectActivityContentState,
  selectActivityLoadedRanges,
  selectActivityLoadingRange,
  selectCurrentStreakDuration,
} from '../ActivitySelectors'
import {
  type CalendarDay,
  checkIsInRange,
  type DateRange,
  getCalendarDay,
  getMonthStart,
  getWindowOfMonth,
} from '../calendarDays'

/** The visible month or the one before it, if its days have not loaded. */
function findMissingMonth(visibleDay: CalendarDay, ranges: DateRange[]): CalendarDay | undefined {
  return [visibleDay, getMonthStart(visibleDay, -1)].find(
    day => !ranges.some(range => checkIsInRange(day, range)),
  )
}

/** Loads the days of the visible month, and those of the month before in advance. */
export function useLoadActiveDays(visibleDay: CalendarDay) {
  const store = useStore<AppState>()
  const dispatch = useAppDispatch()
  const contentState = useAppSelector(selectActivityContentState)
  const loadedRanges = useAppSelector(selectActivityLoadedRanges)

  // New days may exist since the last visit, and each change of the streak adds one.
  const streak = useAppSelector(selectCurrentStreakDuration)
  // biome-ignore lint/correctness/useExhaustiveDependencies(streak): it brings new days
  useEffect(() => {
    dispatch(loadActiveDaysAction(getWindowOfMonth(getCalendarDay())))
  }, [dispatch, streak])

  useEffect(() => {
    const missingMonth = findMissingMonth(visibleDay, loadedRanges)
    if (!missingMonth) return
    const loadingRange = selectActivityLoadingRange(store.getState())
    const isOnItsWay = [visibleDay, missingMonth].some(
      day => loadingRange && checkIsInRange(day, loadingRange),
    )
    // A new request would cancel the current one.
    if (!isOnItsWay) dispatch(loadActiveDaysAction(getWindowOfMonth(missingMonth)))
  }, [store, dispatch, visibleDay, loadedRanges])

  const reloadActiveDays = useCallback(
    () => dispatch(loadActiveDaysAction(getWindowOfMonth(visibleDay))),
    [dispatch, visibleDay],
  )
  // The failed request may have been for another month.
  const isThere = loadedRanges.some(range => checkIsInRange(visibleDay, range))
  const isFailureElsewhere = isThere && contentState.state === 'failed'
  return { reloadActiveDays, contentState: isFailureElsewhere ? SUCCESS_CONTENT_STATE : contentState }
}
