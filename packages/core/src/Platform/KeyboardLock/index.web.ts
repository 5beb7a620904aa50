import type { KeyboardLock as KeyboardLockContract } from './types'

let numberOfHolders = 0

function swallow(event: KeyboardEvent) {
  if (numberOfHolders === 0) return
  // Browser shortcuts still work, so that the user can leave or reload a page that hangs.
  if (event.metaKey || event.ctrlKey || event.altKey || /^F\d/.test(event.key)) return
  event.preventDefault()
  event.stopImmediatePropagation()
}

// Registered at startup, since earlier listeners would still receive the keys.
if (typeof window !== 'undefined') window.addEventListener('keydown', swallow, true)

export const KeyboardLock = {
  hold: () => {
    numberOfHolders += 1
    return () => {
      numberOfHolders -= 1
    }
  },
} satisfies KeyboardLockContract
