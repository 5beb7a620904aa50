import { act, render } from '@testing-library/react-native'
import { Dimensions, Keyboard, type KeyboardEvent, StyleSheet } from 'react-native'
import { KeyboardSpacer } from './KeyboardSpacer'

test('a tablet with a keyboard of its own needs room only for the bar that is visible', async () => {
  const listen = jest.spyOn(Keyboard, 'addListener')
  const { toJSON } = await render(<KeyboardSpacer />)
  const { height } = Dimensions.get('window')
  const show = async (visible: number) => {
    const endCoordinates = { screenX: 0, screenY: height - visible, width: 768, height: 313 }
    const [, tell] = listen.mock.calls.find(([name]) => name === 'keyboardWillShow') ?? []
    await act(async () => tell?.({ endCoordinates, duration: 0 } as KeyboardEvent))
    const spacer = toJSON()
    return spacer && !Array.isArray(spacer) ? StyleSheet.flatten(spacer.props.style).height : undefined
  }
  expect([await show(313), await show(55)]).toEqual([313, 55])
})
