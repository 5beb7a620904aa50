/** @jest-environment jsdom */
import type { BridgeMessage } from '../Messages/BridgeMessage'

test('a letter that comes after the focus has left is handed over once, also without a keypress', async () => {
  const messages: BridgeMessage[] = []
  window.ReactNativeWebView = { postMessage: text => messages.push(JSON.parse(text)) }
  const { typeAhead } = await import('./typeAhead')
  typeAhead.listen()
  /** False when no keypress follows. */
  const press = (key: string) =>
    document.dispatchEvent(new KeyboardEvent('keydown', { key, cancelable: true }))

  const focus = jest.spyOn(document, 'hasFocus').mockReturnValue(false)
  expect(press('d')).toBe(false)
  expect(messages).toMatchObject([{ event: 'onTypeAhead', data: { text: 'd' } }])
  focus.mockReturnValue(true)
  expect(press('a')).toBe(true)
  expect(messages).toHaveLength(1)
})
