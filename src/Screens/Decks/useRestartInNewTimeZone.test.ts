import { reloadApp } from '@core/Platform/AppRestart'
import { locales } from '@core/Platform/Locales'
import { renderHook } from '@testing-library/react-native'
import { AppState } from 'react-native'
import { useRestartInNewTimeZone } from './useRestartInNewTimeZone'

jest.mock('@core/Platform/AppRestart', () => ({ reloadApp: jest.fn(async () => undefined) }))
jest.mock('@app/App/Navigation/useOnFocused', () => ({ useOnFocused: () => undefined }))
const mockIsFocused = jest.fn(() => true)
jest.mock('@react-navigation/native', () => ({ useNavigation: () => ({ isFocused: mockIsFocused }) }))

test('after a journey, the app starts again on the first screen, not over a card', async () => {
  AppState.currentState = 'active'
  const listen = jest.spyOn(AppState, 'addEventListener')
  await renderHook(useRestartInNewTimeZone)
  const comeBack = async () => {
    listen.mock.lastCall?.[1]('background')
    await new Promise(resolve => setTimeout(resolve, 5))
    listen.mock.lastCall?.[1]('active')
    return jest.mocked(reloadApp).mock.calls.length
  }
  expect(await comeBack()).toBe(0)
  jest.spyOn(locales, 'getTimeZone').mockReturnValue('Asia/Tokyo')
  mockIsFocused.mockReturnValueOnce(false)
  expect(await comeBack()).toBe(0)
  expect(await comeBack()).toBe(1)
})
