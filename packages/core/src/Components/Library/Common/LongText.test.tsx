import { fireEvent, render, screen } from '@testing-library/react-native'
import { LongText } from './LongText'

const TEXT = 'The capitals of all countries, with their flags'

test('a cut text keeps its "More" button when the user chooses larger letters', async () => {
  await render(
    <LongText lines={2} backgroundColorToken="system.surface">
      {TEXT}
    </LongText>,
  )
  const layOut = async (place: number, height: number) => {
    const text = screen.getAllByText(TEXT, { includeHiddenElements: true })[place]
    if (!text) throw new Error('The text is not measured')
    await fireEvent(text, 'layout', { nativeEvent: { layout: { x: 0, y: 0, width: 300, height } } })
  }
  for (const lineHeight of [20, 40]) {
    await layOut(0, 2 * lineHeight)
    // The hidden copy is as high as the whole text.
    await layOut(1, 3 * lineHeight)
    expect(screen.getByText('More')).toBeTruthy()
  }
})
