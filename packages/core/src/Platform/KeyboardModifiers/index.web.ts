import type { KeyboardModifiers } from './types'

let isShiftHeld = false

// Each press of a key or the pointer tells anew: the release can happen in another window.
if (typeof window !== 'undefined') {
  const note = ({ shiftKey }: KeyboardEvent | PointerEvent) => {
    isShiftHeld = shiftKey
  }
  window.addEventListener('keydown', note, true)
  window.addEventListener('keyup', note, true)
  window.addEventListener('pointerdown', note, true)
}

export const KeyboardService = { isShiftPressed: () => isShiftHeld } satisfies KeyboardModifiers
