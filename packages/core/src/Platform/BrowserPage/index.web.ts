import { getElement } from './getElement'
import type { BrowserPage as Contract } from './types'

export const BrowserPage = {
  origin: typeof window === 'undefined' ? null : window.location.origin,
  measure: view => getElement(view)?.getBoundingClientRect() ?? null,
  // biome-ignore lint/performance/useDomNodeTextContent: that would join the lines
  readLines: view => getElement(view)?.innerText.split(/\n+/) ?? [],
  onContextMenu(view, report) {
    const element = getElement(view)
    const listener = (event: MouseEvent) => {
      event.preventDefault()
      // A long press selects the row, but some browsers also fire `contextmenu` for it.
      if (event instanceof PointerEvent && event.pointerType === 'touch') return
      report({ top: event.clientY, left: event.clientX })
    }
    element?.addEventListener('contextmenu', listener)
    return () => element?.removeEventListener('contextmenu', listener)
  },
  onScroll(report) {
    const listener = ({ target }: Event) =>
      report(target instanceof Element && target.closest('[role="dialog"]') !== null)
    // Scroll events of inner elements don't bubble, but they can be captured.
    const options = { capture: true, passive: true }
    window.addEventListener('scroll', listener, options)
    return () => window.removeEventListener('scroll', listener, options)
  },
  holdScroll(view, checkIsHeld) {
    const element = getElement(view)
    const listener = (event: TouchEvent) => {
      if (event.cancelable && checkIsHeld()) event.preventDefault()
    }
    // Browsers ask only listeners that were there when the finger came.
    element?.addEventListener('touchmove', listener, { passive: false })
    return () => element?.removeEventListener('touchmove', listener)
  },
  onClickOutside(view, report) {
    const listener = ({ target, defaultPrevented }: MouseEvent) => {
      // The second click of a double click, which `dropLeftOverClicks` has dropped.
      if (defaultPrevented) return
      if (!(target instanceof Node && getElement(view)?.contains(target))) report()
    }
    window.addEventListener('click', listener, true)
    return () => window.removeEventListener('click', listener, true)
  },
} satisfies Contract
