import { createReducer } from '@reduxjs/toolkit'
import {
  type ContentState,
  createFailedContentState,
  LOADING_CONTENT_STATE,
  NOT_STARTED_CONTENT_STATE,
  SUCCESS_CONTENT_STATE,
} from '../Utils/ContentState'
import {
  loadActiveDaysAction,
  loadActiveDaysFailedAction,
  loadActiveDaysSucceededAction,
} from './ActivityActions'
import type { ActiveDay } from './activitySchemas'
import type { DateRange } from './calendarDays'

export type ActivityState = {
  /** All loaded days, in ascending order and without duplicates. */
  activeDays: ActiveDay[]
  loadingRange?: DateRange
  loadedRanges: DateRange[]
  contentState: ContentState
}

export const ACTIVITY_INITIAL_STATE: ActivityState = {
  activeDays: [],
  loadedRanges: [],
  contentState: NOT_STARTED_CONTENT_STATE,
}

/** If a date has two entries, the later one counts: a freeze may have covered the day since. */
function mergeActiveDays(stored: ActiveDay[], received: ActiveDay[]): ActiveDay[] {
  const days = new Map([...stored, ...received].map(day => [day.date, day]))
  return [...days.values()].sort((a, b) => (a.date < b.date ? -1 : 1))
}

export const activityReducer = createReducer(ACTIVITY_INITIAL_STATE, builder => {
  builder
    .addCase(loadActiveDaysAction, (state, { payload }) => {
      state.loadingRange = payload
      state.contentState = LOADING_CONTENT_STATE
    })
    .addCase(loadActiveDaysSucceededAction, (state, { payload: { activeDays, dateRange } }) => {
      state.activeDays = mergeActiveDays(state.activeDays, activeDays)
      if (!state.loadedRanges.some(({ endDate }) => endDate === dateRange.endDate)) {
        state.loadedRanges.push(dateRange)
      }
      state.loadingRange = undefined
      state.contentState = SUCCESS_CONTENT_STATE
    })
    .addCase(loadActiveDaysFailedAction, (state, { payload: { error } }) => {
      state.loadingRange = undefined
      state.contentState = createFailedContentState(error)
    })
})
