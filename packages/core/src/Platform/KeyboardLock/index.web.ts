import type { KeyboardLock as KeyboardLockContract } from './types'

let numberOfHolders = 0

function swallow(event: KeyboardEvent) {
  if (numberOfHolders === 0) return
  // The browser's own shortcuts stay: a page that hangs must be left or loaded again.
  if (event.metaKey || event.ctrlKey || event.altKey || /^F\d/.test(event.key)) return
  event.preventDefault()
  event.stopImmediatePropagation()
}

// From the start: who listened before it would get the keys all the same.
if (typeof window !== 'undefined') window.addEventListener('keydown', swallow, true)

export const KeyboardLock = {
  hold: () => {
    numberOfHolders += 1
    return () => {
      numberOfHolders -= 1
    }
  },
} satisfies KeyboardLockContract
