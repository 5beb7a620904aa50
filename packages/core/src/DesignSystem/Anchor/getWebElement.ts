import { Platform } from 'react-native'

/** What stands behind a view's reference in a browser; null on phones, whose own elements can do much less. */
export function getWebElement(view: unknown): HTMLElement | null {
  return Platform.OS === 'web' && view instanceof HTMLElement ? view : null
}
