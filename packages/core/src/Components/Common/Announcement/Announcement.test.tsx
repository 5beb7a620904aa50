import '@core/Testing/patience'
import { act, render, waitFor } from '@testing-library/react-native'
import { AccessibilityInfo, Text } from 'react-native'
import { Announcement } from './Announcement'

test('iPhones, which know no live regions, are told to say the texts once', async () => {
  const says = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions)
  const renderTexts = (river: string) => (
    <Announcement>
      <Text>Africa</Text>
      <Text>{river}</Text>
    </Announcement>
  )
  const { rerender } = await render(renderTexts('Nile'))
  const expectSaid = (texts: string[]) =>
    waitFor(() => expect(says.mock.calls.map(([text]) => text)).toEqual(texts))
  await expectSaid(['Africa Nile'])
  await rerender(renderTexts('Nile'))
  await act(() => new Promise(resolve => setTimeout(resolve, 250)))
  await rerender(renderTexts('Congo'))
  await expectSaid(['Africa Nile', 'Africa Congo'])
})
