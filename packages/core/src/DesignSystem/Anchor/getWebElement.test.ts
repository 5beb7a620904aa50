import { Platform } from 'react-native'
import { getWebElement } from './getWebElement'

test('phones have elements of the same name, which are not taken for those of a browser', () => {
  const HTMLElement = class {}
  Object.defineProperty(globalThis, 'HTMLElement', { value: HTMLElement, configurable: true })
  const view = new HTMLElement()
  expect(getWebElement(view)).toBeNull()
  jest.replaceProperty(Platform, 'OS', 'web')
  expect(getWebElement(view)).toBe(view)
  jest.restoreAllMocks()
})
