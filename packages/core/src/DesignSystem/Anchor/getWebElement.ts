import { Platform } from 'react-native'

/** The DOM element of a view in browsers; null on phones, whose elements have a different interface. */
export function getWebElement(view: unknown): HTMLElement | null {
  return Platform.OS === 'web' && view instanceof HTMLElement ? view : null
}
