import { renderWithStore } from '@core/Testing/renderWithStore'
import { act, screen } from '@testing-library/react-native'
import { AppState } from 'react-native'
import { ActivityView } from './ActivityView'

test('a calendar that stays open overnight turns to the new month', async () => {
  jest.useFakeTimers({ now: new Date(2027, 0, 31, 23, 50) })
  AppState.currentState = 'active'
  await renderWithStore(<ActivityView />)
  expect(screen.getByText('January 2027')).toBeTruthy()
  await act(() => jest.advanceTimersByTime(11 * 60_000))
  expect(screen.getByText('February 2027')).toBeTruthy()
  jest.useRealTimers()
})
