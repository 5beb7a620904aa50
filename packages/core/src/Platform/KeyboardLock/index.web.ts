import type { KeyboardLock as KeyboardLockContract } from './types'

function swallow(event: KeyboardEvent) {
  // The browser's own shortcuts stay: a page that hangs must be left or loaded again.
  if (event.metaKey || event.ctrlKey || event.altKey || /^F\d/.test(event.key)) return
  event.preventDefault()
  event.stopImmediatePropagation()
}

export const KeyboardLock = {
  hold: () => {
    window.addEventListener('keydown', swallow, true)
    return () => window.removeEventListener('keydown', swallow, true)
  },
} satisfies KeyboardLockContract
