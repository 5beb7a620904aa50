import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { act, renderHook } from '@testing-library/react-native'
import { RemoteConfig } from './RemoteConfig'
import { REMOTE_CONFIG_DEFAULTS } from './remoteConfigDefaults'
import { useRemoteConfigLoading } from './useRemoteConfigLoading'

test('it is reported once whether the remote settings came in time', async () => {
  jest.useFakeTimers()
  const logOnce = jest.spyOn(AppAnalytics.getInstance(), 'logOnce').mockImplementation()
  const wait = (time: number) => act(async () => jest.advanceTimersByTime(time))

  const late = await renderHook(() => useRemoteConfigLoading())
  await wait(1500)
  expect(late.result.current).toBe(true)
  const inTime = await renderHook(() => useRemoteConfigLoading())
  await wait(500)
  expect(late.result.current).toBe(false)
  await act(() => RemoteConfig.registerDefaults(REMOTE_CONFIG_DEFAULTS))
  expect(inTime.result.current).toBe(false)
  await wait(2000)
  expect(logOnce.mock.calls).toEqual([
    ['remote_config_timeout', { load_time_ms: 2000, timeout_ms: 2000 }],
    ['remote_config_loaded', { load_time_ms: 500, timeout_ms: 2000 }],
  ])
})
