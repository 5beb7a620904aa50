import type { KeyboardFocus as KeyboardFocusContract } from './types'

const CONTROLS =
  'a[href],button,input,select,textarea,iframe,audio[controls],video[controls],[contenteditable="true"],[tabindex]'

const getElement = (view: unknown) => (view instanceof HTMLElement ? view : null)

function getControls(element: HTMLElement): HTMLElement[] {
  return Array.from(element.querySelectorAll<HTMLElement>(CONTROLS)).filter(
    control => control.tabIndex >= 0 && !control.matches(':disabled') && control.getClientRects().length > 0,
  )
}

export const KeyboardFocus = {
  getHolder: () => {
    const holder = getElement(document.activeElement)
    // A click beside a dialog puts the focus on the backdrop, which is hidden from the keyboard.
    if (!holder || holder === document.body || holder.ariaHidden === 'true') return null
    return {
      isInside: view => getElement(view)?.contains(holder) ?? false,
      focus: () => {
        holder.focus({ preventScroll: true })
        return document.activeElement === holder
      },
    }
  },
  enter: view => {
    const element = getElement(view)
    if (!element?.contains(document.activeElement)) element?.focus({ preventScroll: true })
  },
  focusEdge: (view, edge) => {
    const element = getElement(view)
    if (element) (getControls(element).at(edge === 'first' ? 0 : -1) ?? element).focus()
  },
} satisfies KeyboardFocusContract
