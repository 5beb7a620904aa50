import { InternetStateManager } from '@core/Services/Connectivity/InternetStateManager'
import { setIsInternetConnectedAction } from '@core/Store/Internet/InternetSlice'
import { createScreenFocus } from '@core/Testing/createScreenFocus'
import { renderWithStore } from '@core/Testing/renderWithStore'
import { NavigationContext } from '@react-navigation/native'
import { act, screen } from '@testing-library/react-native'
import { AccessibilityInfo, Platform } from 'react-native'
import { LoadingError } from './LoadingError'

test('an error says that the connection was lost, and the load is tried again when the connection returns', async () => {
  const tryAgain = jest.fn()
  const { store } = await renderWithStore(<LoadingError error={new Error('Lost')} onTryAgain={tryAgain} />)
  const setOffline = (isOffline: boolean) =>
    act(async () => {
      InternetStateManager.getInstance().setOfflineTestEnabled(isOffline)
      store.dispatch(setIsInternetConnectedAction(!isOffline))
    })
  expect(screen.getByText('Something went wrong')).toBeTruthy()
  await setOffline(true)
  expect(screen.getByText('You are offline')).toBeTruthy()
  expect(tryAgain).not.toHaveBeenCalled()
  await setOffline(false)
  expect(screen.getByText('You are offline')).toBeTruthy()
  expect(tryAgain).toHaveBeenCalledTimes(1)
})

test.each([
  ['ios', 'announceForAccessibilityWithOptions'],
  ['android', 'announceForAccessibility'],
] as const)(
  'the screen reader says an error also on %s, but only once, and none of a covered screen',
  async (os, method) => {
    jest.replaceProperty(Platform, 'OS', os)
    const say = jest.mocked(AccessibilityInfo[method]).mockClear()
    const covered = createScreenFocus()
    await covered.setFocused(false)
    await renderWithStore(
      <>
        <LoadingError error={new Error('Lost')} />
        <LoadingError error={new Error('Lost')} />
        <NavigationContext value={covered.navigation}>
          <LoadingError error={new Error('Lost')} />
        </NavigationContext>
      </>,
    )
    expect(say.mock.calls.map(([text]) => text)).toEqual([expect.stringContaining('Something went wrong')])
  },
)
