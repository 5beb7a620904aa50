import { renderWithStore } from '@core/Testing/renderWithStore'
import { fireEvent, screen } from '@testing-library/react-native'
import { OpacitySlider } from './OpacitySlider'

it.each([
  ['increment', 0.5, 0.6],
  ['decrement', 0.05, 0],
])('a screen reader can %s the opacity', async (actionName, value, expected) => {
  const change = jest.fn()
  await renderWithStore(<OpacitySlider color="#009DFF" value={value} onValueChange={change} />)
  await fireEvent(screen.getByRole('slider'), 'accessibilityAction', { nativeEvent: { actionName } })
  expect(change).toHaveBeenCalledWith(expected)
})
