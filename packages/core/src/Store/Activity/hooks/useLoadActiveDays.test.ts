import { renderHookWithStore } from '@core/Testing/renderHookWithStore'
import { act } from '@testing-library/react-native'
import {
  loadActiveDaysAction,
  loadActiveDaysFailedAction,
  loadActiveDaysSucceededAction,
} from '../ActivityActions'
import { useLoadActiveDays } from './useLoadActiveDays'

test('months are loaded ahead of the user who pages back, however fast, and none twice', async () => {
  jest.useFakeTimers({ now: new Date(2026, 4, 15) })
  let month = '2026-05-01'
  const { store, actions, rerender } = await renderHookWithStore(() => useLoadActiveDays(month))
  const show = async (next: string) => {
    month = next
    await rerender()
  }
  const getRanges = () => actions.filter(loadActiveDaysAction.match).map(({ payload }) => payload)
  const answer = () =>
    act(() => {
      const [dateRange] = getRanges().slice(-1)
      if (dateRange) store.dispatch(loadActiveDaysSucceededAction({ activeDays: [], dateRange }))
    })

  await answer()
  await show('2026-04-01')
  expect(getRanges()).toEqual([{ startDate: '2026-03-01', endDate: '2026-05-31' }])
  await show('2026-03-01')
  // The answer has not arrived yet.
  for (const next of ['2026-02-01', '2026-01-01', '2025-12-01']) await show(next)
  await answer()
  await answer()
  for (const next of ['2026-01-01', '2026-03-01', '2026-05-01']) await show(next)
  expect(getRanges().slice(1)).toEqual([
    { startDate: '2025-12-01', endDate: '2026-02-28' },
    { startDate: '2025-09-01', endDate: '2025-11-30' },
  ])
  jest.useRealTimers()
})

test('a failure is shown only for months whose days have not loaded', async () => {
  jest.useFakeTimers({ now: new Date(2026, 4, 15) })
  let month = '2026-05-01'
  const { store, getResult, rerender } = await renderHookWithStore(() => useLoadActiveDays(month))
  const dateRange = { startDate: '2026-03-01', endDate: '2026-05-31' }
  await act(() => store.dispatch(loadActiveDaysSucceededAction({ activeDays: [], dateRange })))

  const states: string[] = []
  for (month of ['2026-03-01', '2026-02-01', '2026-03-01']) {
    await rerender()
    await act(() => store.dispatch(loadActiveDaysFailedAction({ error: new Error('Offline') })))
    states.push(getResult().contentState.state)
  }
  expect(states).toEqual(['success', 'failed', 'success'])
  jest.useRealTimers()
})
