/** What stands behind a view's reference in a browser; null on phones. */
export function getWebElement(view: unknown): HTMLElement | null {
  return typeof HTMLElement !== 'undefined' && view instanceof HTMLElement ? view : null
}
