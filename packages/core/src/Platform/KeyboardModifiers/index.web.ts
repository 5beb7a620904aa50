import type { KeyboardModifiers } from './types'

let isShiftHeld = false

// Updated with each press of a key or the pointer, since the key may be released in another window.
if (typeof window !== 'undefined') {
  const note = ({ shiftKey }: KeyboardEvent | PointerEvent) => {
    isShiftHeld = shiftKey
  }
  window.addEventListener('keydown', note, true)
  window.addEventListener('keyup', note, true)
  window.addEventListener('pointerdown', note, true)
}

export const KeyboardService = { isShiftPressed: () => isShiftHeld } satisfies KeyboardModifiers
