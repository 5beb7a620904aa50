import '@core/Testing/patience'
import { renderWithStore } from '@core/Testing/renderWithStore'
import { fireEvent, screen } from '@testing-library/react-native'
import { Text, View } from 'react-native'
import { createLazyView } from './createLazyView'

test('code that does not arrive is asked for again, and nothing else fails with it', async () => {
  jest.spyOn(console, 'warn').mockImplementation()
  const load = jest
    .fn<Promise<{ default: typeof View }>, []>()
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValue({ default: View })
  const Late = createLazyView(load)

  await renderWithStore(
    <Late>
      <Text>It came</Text>
    </Late>,
  )
  expect(screen.queryByText('It came')).toBeNull()
  await fireEvent.press(await screen.findByLabelText('loading_error_try_again_button'))
  expect(await screen.findByText('It came')).toBeTruthy()
  expect(load).toHaveBeenCalledTimes(2)
})
