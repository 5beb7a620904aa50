import { getElement } from '../BrowserPage/getElement'
import { focusElement } from './focusElement'
import { guideThroughMenu } from './guideThroughMenu'
import { keepReadingOrder } from './keepReadingOrder'
import type { KeyboardFocus as KeyboardFocusContract } from './types'

const CONTROLS =
  'a[href],button,input,select,textarea,iframe,audio[controls],video[controls],[contenteditable="true"],[tabindex]'

const withElement = (start: (element: HTMLElement) => () => void) => (view: unknown) => {
  const element = getElement(view)
  return element ? start(element) : undefined
}

function getControls(element: HTMLElement): HTMLElement[] {
  return Array.from(element.querySelectorAll<HTMLElement>(CONTROLS)).filter(
    control => control.tabIndex >= 0 && !control.matches(':disabled') && control.getClientRects().length > 0,
  )
}

/** Each text editor is in its own frame. */
const checkIsText = (control: HTMLElement) => control instanceof HTMLIFrameElement

const SCROLL_KEYS = [' ', 'PageDown', 'PageUp', 'End', 'Home', 'ArrowDown', 'ArrowUp']

const checkIsScroller = (element: HTMLElement) =>
  element.scrollHeight > element.clientHeight && /auto|scroll/.test(getComputedStyle(element).overflowY)

/** Browsers scroll the focused element and its parents, but not the content of a focused view. */
function focusScroller({ key, target, currentTarget }: KeyboardEvent) {
  const view = getElement(currentTarget)
  if (!view || target !== view || !SCROLL_KEYS.includes(key)) return
  const scroller = Array.from(view.querySelectorAll<HTMLElement>('div')).find(checkIsScroller)
  if (!scroller) return
  scroller.tabIndex = -1
  scroller.style.outline = 'none'
  scroller.focus({ preventScroll: true })
}

export const KeyboardFocus = {
  getHolder: () => {
    const holder = getElement(document.activeElement)
    // A click beside a dialog focuses the backdrop, which is hidden from the keyboard.
    if (!holder || holder === document.body || holder.ariaHidden === 'true') return null
    const place = holder.parentElement
    return {
      isInside: view => getElement(view)?.contains(holder) ?? false,
      focus: () => {
        // "Select" in the menu of a note replaces the button that opened the menu by a check mark.
        const target = holder.isConnected ? holder : place && getControls(place)[0]
        if (!target) return false
        focusElement(target, { preventScroll: true })
        const { activeElement } = document
        if (activeElement === target) return true
        // Firefox does not focus a card's frame during a key event, such as the Escape that closes a sheet.
        if (target instanceof HTMLIFrameElement) {
          setTimeout(() => {
            if (document.activeElement === activeElement) focusElement(target, { preventScroll: true })
          })
        }
        return false
      },
    }
  },
  enter: view => {
    const element = getElement(view)
    // On the first such key, since the scrolling content may load later than the view.
    element?.addEventListener('keydown', focusScroller)
    if (!element?.contains(document.activeElement)) element?.focus({ preventScroll: true })
  },
  focusEdge: (view, edge) => {
    const element = getElement(view)
    if (element) focusElement(getControls(element).at(edge === 'first' ? 0 : -1) ?? element)
  },
  followTextsFirst: (view, isBackwards) => {
    const holder = getElement(document.activeElement)
    // The focus may be in a sheet over the view.
    if (!holder || !getElement(view)?.contains(holder)) return false
    const controls = getControls(document.body)
    const inside = controls.filter(control => getElement(view)?.contains(control))
    const [texts, others] = [inside.filter(checkIsText), inside.filter(control => !checkIsText(control))]
    controls.splice(controls.indexOf(inside[0] ?? holder), inside.length, ...texts, ...others)
    const next = controls[controls.indexOf(holder) + (isBackwards ? -1 : 1)]
    if (next) focusElement(next)
    return next !== undefined
  },
  guideThroughMenu: withElement(guideThroughMenu),
  keepReadingOrder: withElement(keepReadingOrder),
} satisfies KeyboardFocusContract
