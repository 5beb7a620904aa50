import { SyncStorage } from '@core/Storage/SyncStorage'
import { loadWrappedDataAction } from '@core/Store/Auth/AuthActions'
import { renderHookWithStore } from '@core/Testing/renderHookWithStore'
import { act } from '@testing-library/react-native'
import { AppState } from 'react-native'
import { useWrapped24 } from './useWrapped24'

beforeAll(() => SyncStorage.init())
afterEach(() => jest.useRealTimers())

test.each([
  ['14 December', false, new Date(2026, 11, 14, 23, 59)],
  ['15 December', true, new Date(2026, 11, 15)],
  ['1 January', true, new Date(2027, 0, 1)],
  ['14 January', true, new Date(2027, 0, 14, 23, 59)],
  ['15 January', false, new Date(2027, 0, 15, 0, 1)],
])('on %s, the home screen asks for the year in review: %s', async (_, isAsked, now) => {
  jest.useFakeTimers({ now })
  const { actions } = await renderHookWithStore(() => useWrapped24())
  expect(actions.some(loadWrappedDataAction.match)).toBe(isAsked)
})

test('an app that stays open asks for the year in review on its first day', async () => {
  jest.useFakeTimers({ now: new Date(2026, 11, 14, 23, 59) })
  AppState.currentState = 'active'
  const { actions } = await renderHookWithStore(() => useWrapped24())
  await act(() => jest.advanceTimersByTime(120_000))
  expect(actions.filter(loadWrappedDataAction.match)).toHaveLength(1)
})
