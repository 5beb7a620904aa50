import '@core/Testing/patience'
import { render, waitFor } from '@testing-library/react-native'
import { AccessibilityInfo, Text } from 'react-native'
import { Announcement } from './Announcement'

test('iPhones, which know no live regions, are told to say the texts', async () => {
  const says = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions)
  await render(
    <Announcement>
      <Text>Africa</Text>
      <Text>Nile</Text>
    </Announcement>,
  )
  await waitFor(() => expect(says.mock.calls.map(([text]) => text)).toEqual(['Africa Nile']))
})
