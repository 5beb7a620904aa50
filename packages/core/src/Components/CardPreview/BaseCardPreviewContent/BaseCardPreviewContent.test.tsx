import { useIsOn } from '@core/Platform/ScreenReader/useIsOn'
import { renderWithStore } from '@core/Testing/renderWithStore'
import { fireEvent, screen } from '@testing-library/react-native'
import { BaseCardPreviewContent } from './BaseCardPreviewContent'

jest.mock('./PreviewCarousel', () => () => null)
jest.mock('@core/Config/BuildFlags', () => ({ IS_FOR_AUTOMATED_RUNS: false }))

const noop = () => {}

test('on phones, users of a screen reader turn the cards by buttons, since it keeps the swipes', async () => {
  useIsOn.setState(true)
  const onSnapToItem = jest.fn()
  await renderWithStore(
    <BaseCardPreviewContent
      data={['first', 'second', 'third']}
      currentIndex={1}
      renderCard={() => null}
      onSnapToItem={onSnapToItem}
      isWebPreviousDisabled
      isWebNextDisabled
      webNavigateToPreviousPage={noop}
      webNavigateToNextPage={noop}
    />,
  )
  for (const name of ['Next', 'Previous']) await fireEvent.press(screen.getByRole('button', { name }))
  expect(onSnapToItem.mock.calls).toEqual([[2], [0]])
})
