import { renderWithStore } from '@core/Testing/renderWithStore'
import { screen } from '@testing-library/react-native'
import { Month } from './Month'

test('screen readers of phones say which days belong to a streak', async () => {
  const markedDates = {
    '2026-12-23': { position: 'start', type: 'streak' },
    '2026-12-24': { position: 'end', type: 'freeze' },
  } as const
  await renderWithStore(<Month month="2026-12-01" today="2026-12-24" markedDates={markedDates} />)
  const days = screen.getAllByRole('img').map(day => day.props['aria-label'])
  expect(days).toEqual(['23, Active day', '24, Freeze'])
})
