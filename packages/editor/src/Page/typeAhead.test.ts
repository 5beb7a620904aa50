/** @jest-environment jsdom */
import type { BridgeMessage } from '../Messages/BridgeMessage'
import type { EditorAction } from '../Messages/EditorAction'
import { TEST_PAGE_OPTIONS } from './testPageOptions'

const messages: BridgeMessage[] = []
const getData = (name: string) =>
  messages.flatMap(message => (message.type === 'EVENT' && message.event === name ? [message.data] : []))
const tell = (action: EditorAction) =>
  window.dispatchEvent(new MessageEvent('message', { data: JSON.stringify(action) }))

const createKey = (key: string) => ({
  key,
  code: '',
  ctrlKey: false,
  metaKey: false,
  altKey: false,
  shiftKey: false,
  repeat: false,
})
const press = (...keys: string[]) => {
  for (const key of keys) {
    const event = new KeyboardEvent('keydown', { key, bubbles: true, cancelable: true })
    document.querySelector('[role=textbox]')?.dispatchEvent(event)
  }
}

test('keys wait for those of the previous field, and another Tab takes the rest along', async () => {
  window.ReactNativeWebView = { postMessage: text => messages.push(JSON.parse(text)) }
  globalThis.ResizeObserver = class {
    observe() {}
    unobserve() {}
    disconnect() {}
  }
  const { RNEditor } = await import('./RNEditor')
  new RNEditor({ ...TEST_PAGE_OPTIONS, contentHeight: 100 })

  window.dispatchEvent(new Event('focus'))
  press('b', 'Enter', 'c')
  // An emoji that the user has chosen from a list comes without a key.
  const init = { inputType: 'insertText', data: '🦊', bubbles: true, cancelable: true }
  document.querySelector('[role=textbox]')?.dispatchEvent(new InputEvent('beforeinput', init))
  press('Tab', 'd', 'Backspace')
  while (getData('onAwaitTyping').length === 0) await new Promise(resolve => setTimeout(resolve))
  tell({ actionType: 'EVENT', eventType: 'typeAhead', data: [createKey('a')] })
  tell({ actionType: 'EVENT', eventType: 'resumeTyping' })
  expect(document.querySelector('[role=textbox]')?.textContent).toBe('abc🦊')
  expect(document.querySelectorAll('[role=textbox] p')).toHaveLength(2)

  expect(getData('onForwardKey')).toMatchObject([{ key: 'Tab' }])
  window.dispatchEvent(new Event('blur'))
  expect(getData('onTypeAhead')).toMatchObject([[{ key: 'd' }, { key: 'Backspace' }]])
})
