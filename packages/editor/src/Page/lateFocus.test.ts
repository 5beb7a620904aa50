/** @jest-environment jsdom */
import type { EditorAction } from '../Messages/EditorAction'
import { TEST_PAGE_OPTIONS } from './testPageOptions'

test('a field that gets the focus late leaves it to the next one, in which the user already writes', async () => {
  window.ReactNativeWebView = { postMessage: jest.fn() }
  window.ResizeObserver = class {
    observe = jest.fn()
    unobserve = jest.fn()
    disconnect = jest.fn()
  }
  document.elementFromPoint = () => null
  const { RNEditor } = await import('./RNEditor')
  new RNEditor(TEST_PAGE_OPTIONS)
  const takeFocus = async () => {
    const data: EditorAction = { actionType: 'EVENT', eventType: 'focus' }
    window.dispatchEvent(new MessageEvent('message', { data: JSON.stringify(data) }))
    await new Promise(requestAnimationFrame)
  }

  const focus = jest.spyOn(document, 'hasFocus').mockReturnValue(false)
  await takeFocus()
  expect(document.activeElement).toBe(document.body)
  focus.mockReturnValue(true)
  await takeFocus()
  expect(document.activeElement).toBe(document.querySelector('[role=textbox]'))
})
