import { SyncStorage } from '@core/Storage/SyncStorage'
import { loadWrappedDataAction } from '@core/Store/Auth/AuthActions'
import { buildUser } from '@core/Testing/Builders/buildUser'
import { renderHookWithStore } from '@core/Testing/renderHookWithStore'
import { useWrapped24 } from './useWrapped24'

beforeAll(() => SyncStorage.init())
afterEach(() => jest.useRealTimers())

test.each([
  ['14 December', false, new Date(2026, 11, 14, 23, 59), 2026],
  ['15 December', true, new Date(2026, 11, 15), 2026],
  ['1 January', true, new Date(2027, 0, 1), 2026],
  ['1 January, for a user of this year', false, new Date(2027, 0, 1, 12), 2027],
  ['14 January', true, new Date(2027, 0, 14, 23, 59), 2026],
  ['15 January', false, new Date(2027, 0, 15, 0, 1), 2026],
])('on %s, the home screen asks for the year in review: %s', async (_, isAsked, now, firstYear) => {
  jest.useFakeTimers({ now })
  const user = buildUser({ createdAt: new Date(firstYear, 0, 1).getTime() })
  const { actions } = await renderHookWithStore(() => useWrapped24(), { state: { auth: { user } } })
  expect(actions.some(loadWrappedDataAction.match)).toBe(isAsked)
})
