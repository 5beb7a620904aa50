import { SocialAccountProvider } from '@core/Models/User'
import {
  loadConnectedSocialProvidersFailedAction,
  loadConnectedSocialProvidersSucceededAction,
} from '@core/Store/Auth/AuthActions'
import { renderWithStore } from '@core/Testing/renderWithStore'
import { act, fireEvent, screen } from '@testing-library/react-native'
import { SocialAccountsSection } from './SocialAccountsSection'

test('what failed to load can be tried again', async () => {
  const { store } = await renderWithStore(<SocialAccountsSection />)
  await act(() => store.dispatch(loadConnectedSocialProvidersFailedAction({ error: new Error('down') })))
  expect(screen.queryByText('Apple')).toBeNull()

  await act(() => fireEvent.press(screen.getByText('Try again')))
  const connectedSocialProviders = [SocialAccountProvider.Apple]
  await act(() => store.dispatch(loadConnectedSocialProvidersSucceededAction({ connectedSocialProviders })))
  expect(screen.getByText('Disconnect')).toBeVisible()
  expect(screen.getByText('Connect')).toBeVisible()
})
